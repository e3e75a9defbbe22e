namespace Velmor.Engine;

/// <summary>What an object is for rays and cameras. Several are combined with |.</summary>
[Flags]
public enum Layer
{
    None = 0,
    Default = 1,
    Hex2d = 2,
    Units = 4,
    Resources = 8,
    Structures = 16,
    Tokens = 32,
    CameraPlane = 64,
    All = Default | Hex2d | Units | Resources | Structures | Tokens | CameraPlane,
}
