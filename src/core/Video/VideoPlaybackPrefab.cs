using Quillmark.UI;

namespace Quillmark.VideoPlayer;

/// <summary>
/// Prefab of the full-screen video player, with large round buttons that fade out after a while. Tapping the video shows them again.
/// </summary>
public class VideoPlaybackPrefab : IPrefab
{
    static readonly Texture play = CreateSymbol("M44 28 L100 64 L44 100 Z", isFilled: true);
    static readonly Texture pause = CreateSymbol("M44 32 L44 96 M84 32 L84 96", isFilled: false, stroke: 20);
    static readonly Texture rewind = CreateSymbol("M62 34 L28 64 L62 94 Z M104 34 L70 64 L104 94 Z", isFilled: true);
    static readonly Texture forward = CreateSymbol("M24 34 L58 64 L24 94 Z M66 34 L100 64 L66 94 Z", isFilled: true);
    static readonly Texture back = CreateSymbol("M84 26 L44 64 L84 102", isFilled: false, stroke: 20);
    static readonly Texture skip = CreateSymbol("M26 34 L76 64 L26 94 Z M98 34 L98 94", isFilled: true, stroke: 16);

    const float CornerButtonSize = 96;
    const float PlayButtonSize = 136;
    const float SeekButtonSize = 104;

    const float EdgeMargin = 28;

    // Position of the two buttons beside the play button, relative to the middle of the lower edge.
    const float SeekButtonOffset = 160;
    const float SeekButtonHeight = 36;

    public string Name => "VideoPlaybackView";

    public virtual void Build(SceneObject sceneObject) => sceneObject.Add<VideoPlaybackView>(view =>
    {
        var root = sceneObject.Add<UiRoot>(root =>
        {
            root.ReferenceSize = new(1280, 720);
            root.SortingOrder = 9000;
        });
        root.Rect.AddChild("Background").FillParent().Add<UiImage>().Colour = RgbaColour.Black;
        var picture = root.Rect.AddChild("Picture").FillParent().Add<UiImage>();
        picture.Add<UiButton>(button => button.PressDepth = 0).Clicked += () => view.SetUiEnabled(true);
        view.videoPlayer = sceneObject.Add<FilmPlayer>(player => player.Screen = picture);

        var safeArea = root.Rect.AddChild("Free of notches").FillParent();
        safeArea.Add<SafeAreaBoundsSetter>();
        AddControls(safeArea, view);
    });

    static void AddControls(UiRect parent, VideoPlaybackView view)
    {
        var controls = parent.AddChild("Controls").FillParent();
        view.controlsGroup = controls.Add<UiGroup>();
        Vector2 topLeft = new(0, 1);
        Vector2 topRight = new(1, 1);
        Vector2 topLeftPosition = new(EdgeMargin, -EdgeMargin);
        Vector2 topRightPosition = new(-EdgeMargin, -EdgeMargin);
        view.backButton = controls.AddRoundButton("Back", back, Palette.Poppy, CornerButtonSize, topLeftPosition, topLeft);
        AddPlaybackButtons(controls, view);
        var corner = controls.AddChild("Skip", size: new(CornerButtonSize), topRightPosition, topRight);
        view.skipButton = corner.AddRoundButton("Skip button", skip, Palette.Carrot, CornerButtonSize);
        view.playBtnSprite = play;
        view.pauseBtnSprite = pause;
    }

    static void AddPlaybackButtons(UiRect controls, VideoPlaybackView view)
    {
        view.rewindButton = AddButton("Rewind", rewind, Palette.Ocean, SeekButtonSize, new(-SeekButtonOffset, SeekButtonHeight));
        view.playPauseButton = AddButton("Play or pause", pause, Palette.Leaf, PlayButtonSize, new(0, EdgeMargin));
        view.fastForwardButton = AddButton("Fast forward", forward, Palette.Ocean, SeekButtonSize, new(SeekButtonOffset, SeekButtonHeight));

        UiButton AddButton(string name, Texture icon, Colour colour, float size, Vector2 position) =>
            controls.AddRoundButton(name, icon, colour, size, position, anchor: new(.5f, 0));
    }

    /// <summary>Creates a white icon for a button of the video player.</summary>
    /// <param name="path">SVG path data of the icon, on a canvas of 128 × 128 units.</param>
    /// <param name="stroke">Stroke width, in the same units.</param>
    static Texture CreateSymbol(string path, bool isFilled, int stroke = 10)
    {
        string fill = isFilled ? "white" : "none";
        return Texture.FromSvg($"""
            <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 128 128">
              <path d="{path}" fill="{fill}" stroke="white" stroke-width="{stroke}"
                stroke-linecap="round" stroke-linejoin="round"/>
            </svg>
            """, width: 128, height: 128);
    }
}
