public enum PlatformDLL { StandaloneWindows, StandaloneWindows64, StandaloneOSX, StandaloneLinux64, StandaloneLinux }

/// <summary>A file that takes another's place on one platform.</summary>
public sealed record ReplaceFileModel(string originalPath, string destinationPath);

public sealed class EnumReplaceFileModelDictionary : OrderedDictionary<PlatformDLL, ReplaceFileModel>;

/// <summary>Files to replace when the game is packed for a platform; the game itself does not read it.</summary>
public sealed class ReplaceFileModelData
{
    public EnumReplaceFileModelDictionary replaceFileModelDictionary { get; } = [];
}
