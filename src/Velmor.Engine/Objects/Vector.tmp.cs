/*
 * Declares one empty static class, without state or behaviour.
 */
namespace Velmor.Engine;

public static class Placeholder;
