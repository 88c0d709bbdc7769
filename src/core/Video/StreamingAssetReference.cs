namespace Quillmark.StreamingAssets;

/// <summary>Reference to a packaged file.</summary>
public class StreamingAssetReference : IShared
{
    public string relativePath = "";
}
