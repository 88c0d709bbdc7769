using Quillmark.VideoPlayer;

namespace Mobbi.UI;

/// <summary>Lets the film of another edition's launch fill the screen, as sharp as that is.</summary>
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
