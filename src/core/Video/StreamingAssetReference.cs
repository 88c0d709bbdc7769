namespace Quillmark.StreamingAssets;

/// <summary>Names a file among the packaged ones.</summary>
public class StreamingAssetReference : IShared
{
    public string relativePath = "";
}
