namespace Velmor.Content.Packing;

/// <summary>One piece of content: what it is made from and the files it writes.</summary>
/// <param name="Kind">the group that <c>--only</c> chooses by</param>
/// <param name="Name">unique inside its kind</param>
/// <param name="Sources">files and folders below the tool's project; the piece is made again when one of them changes</param>
/// <param name="Make">writes the files through the folder it is given</param>
public sealed record ContentJob(string Kind, string Name, string[] Sources, Action<ContentFolder> Make);
