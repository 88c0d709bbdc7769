using Quillmark.VideoPlayer;

namespace Mobbi.UI;

/// <summary>Renders the splash video of the Corvel edition to a texture at screen resolution. Not used in this edition.</summary>
public class CorvelSplashRenderTexturePerScreenSize : Component
{
    public UiImage? rawImage;

    public FilmPlayer? videoPlayer;

    protected override void OnCreated()
    {
        if (rawImage is null) return;
        rawImage.Texture = new RenderTexture(Screen.Width, Screen.Height).Texture;
        if (videoPlayer is not null) videoPlayer.Screen = rawImage;
    }
}
