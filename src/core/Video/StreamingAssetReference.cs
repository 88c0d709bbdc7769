namespace Quillmark.StreamingAssets;

/// <summary>Reference to a packaged file.</summary>
public class StreamingAssetReference : ISharedOnCopy
{
    public string relativePath = "";
}
