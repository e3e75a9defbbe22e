using System.Reflection;
using System.Runtime.CompilerServices;

namespace Velmor;

/// <summary>Compiles the code of all screens beside the running game. Otherwise each would wait for its own when it opens for the first time.</summary>
static class CodeAhead
{
    public static void Compile() => new Thread(Run) { IsBackground = true, Priority = ThreadPriority.BelowNormal, Name = "Code ahead" }.Start();

    static void Run()
    {
        Assembly program = typeof(CodeAhead).Assembly;
        string family = program.GetName().Name!;
        foreach (AssemblyName part in program.GetReferencedAssemblies().Where(part => part.Name!.StartsWith(family, StringComparison.Ordinal)).Prepend(program.GetName()))
            foreach (Type type in Assembly.Load(part).GetTypes().Where(type => !type.ContainsGenericParameters))
                foreach (MethodBase method in MethodsOf(type)) Compile(method);
    }

    static IEnumerable<MethodBase> MethodsOf(Type type) =>
        type.GetMembers(BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic)
            .OfType<MethodBase>().Where(method => !method.IsAbstract && !method.ContainsGenericParameters);

    static void Compile(MethodBase method)
    {
        try
        {
            RuntimeHelpers.PrepareMethod(method.MethodHandle);
        }
        catch (Exception)
        {
            // Whatever is wrong with it shows when it is called, if ever.
        }
    }
}
