/*
 * Hands Startup.Run to TestApp as its Prepare step while the test assembly's module initialises,
 * ahead of the tests.
 */
using System.Runtime.CompilerServices;

namespace Velmor.Tests;

static class TestStart
{
    [ModuleInitializer]
    internal static void Prepare() => TestApp.Prepare = Startup.Run;
}
