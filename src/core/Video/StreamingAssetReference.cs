namespace Quillmark.StreamingAssets;

/// <summary>Reference to a file packaged with the app, such as a video.</summary>
public class StreamingAssetReference : ISharedOnCopy
{
    public string relativePath = "";
}
