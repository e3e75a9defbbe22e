using System.Runtime.CompilerServices;

namespace Velmor.Online.Tests;

static class TestStart
{
    /// <summary>Once in every copy of the game.</summary>
    [ModuleInitializer]
    internal static void Prepare() => TestApp.Prepare = Startup.Run;
}
