/*
 * Sets TestApp.Prepare to Startup.Run before other code in this assembly runs.
 */
using System.Runtime.CompilerServices;
using Velmor.TestKit;

namespace Velmor.Tests;

static class TestStart
{
    [ModuleInitializer]
    internal static void Prepare() => TestApp.Prepare = Startup.Run;
}
