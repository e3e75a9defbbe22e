using System.Reflection;
using System.Runtime.CompilerServices;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;
using Velmor.Multiplayer.Messages;

namespace Velmor.Utilities;

/// <summary>Translates between the known message classes and their names in the text.</summary>
public class KnownTypesBinder : ISerializationBinder
{
    public virtual void BindToName(Type serializedType, out string? assemblyName, out string? typeName)
    {
        assemblyName = MessageTypes.ModuleOf(serializedType);
        typeName = MessageTypes.NameOf(serializedType);
    }

    public virtual Type BindToType(string? assemblyName, string typeName)
        => MessageTypes.Find(typeName) ?? throw new JsonSerializationException($"There is no message class {typeName}");
}

/// <summary>Also understands peers whose standard library goes by its newer module name.</summary>
public class DotNetCompatibleSerializationBinder : KnownTypesBinder
{
    const string CoreLibAssembly = "System.Private.CoreLib";
    const string MscorlibAssembly = "mscorlib";

    public override Type BindToType(string? assemblyName, string typeName)
        => assemblyName == CoreLibAssembly
            ? base.BindToType(MscorlibAssembly, typeName.Replace(CoreLibAssembly, MscorlibAssembly))
            : base.BindToType(assemblyName, typeName);
}

/// <summary>Names the standard library's types by its older module name, and moved types by the module they came from.</summary>
public class InnyBinder : KnownTypesBinder
{
    public override void BindToName(Type serializedType, out string? assemblyName, out string? typeName)
    {
        base.BindToName(serializedType, out assemblyName, out typeName);
        if (serializedType.GetCustomAttribute<TypeForwardedFromAttribute>(inherit: false) is { } origin)
            assemblyName = new AssemblyName(origin.AssemblyFullName).Name;
        if (assemblyName?.StartsWith("System.Private.CoreLib", StringComparison.Ordinal) == true)
            assemblyName = MessageTypes.StandardModule;
    }
}
