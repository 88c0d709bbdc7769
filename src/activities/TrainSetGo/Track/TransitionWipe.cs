using Toybox.Toys.Effects;

namespace Mobbi.TrainSetGo;

/// <summary>
/// Wipe transition that hides the teleporting train: a bank of clouds moves across the screen. Between transitions, the clouds are
/// off-screen on the right.
/// </summary>
public class TransitionWipe : Component
{
    // Height of the cloud bank, in canvas units.
    const float Height = 990;

    // Width of the cloud bank's ragged ends, which do not fully cover the screen, in canvas units.
    const float FringeWidth = 660;

    public UiRoot canvas = null!;

    public UiRect clouds = null!;

    /// <summary>Width of the cloud bank, in canvas units.</summary>
    public int cloudsWidth = 4096;

    public bool IsRunning => clouds.Object.IsActive;

    public bool IsCoveringScreen
    {
        get
        {
            float passedDistance = -clouds.AnchoredPosition.X;
            return passedDistance >= ScreenWidth + FringeWidth && passedDistance <= cloudsWidth - FringeWidth;
        }
    }

    // Width of the screen in canvas units. Calculated each time, because the window can be resized.
    float ScreenWidth => Screen.Width / canvas.ScaleFactor;

    protected override void OnCreated() => ResetUI();

    public static TransitionWipe AddTo(Scene scene)
    {
        var canvas = scene.Add("Clouds").Add<UiRoot>();
        canvas.ReferenceSize = new(1280, 720);
        canvas.SortingOrder = 10;
        return canvas.Add<TransitionWipe>(wipe =>
        {
            wipe.canvas = canvas;
            wipe.clouds = canvas.Rect.AddChild("Bank", new(wipe.cloudsWidth, Height), anchor: new(1, .5f));
            wipe.clouds.Pivot = new(0, .5f);
            // The two pieces of the cloud bank overlap, so that no seam is visible between them.
            var piece = CurtainStyle.Clouds.RenderWhole();
            float width = Height * piece.Width / piece.Height;
            for (int side = -1; side <= 1; side += 2)
                wipe.clouds.AddImage("Clouds", piece, new(width, Height), new(side * (wipe.cloudsWidth - width) / 2, 0));
        });
    }

    public void Show()
    {
        Audio_TrainSetGo.PlaySound(Audio_TrainSetGo.SFX.tsg_transition_cloud_ui);
        Object.IsActive = true;
    }

    public void Hide()
    {
        Tweening.Kill(clouds);
        ResetUI();
        Object.IsActive = false;
    }

    public void ResetUI()
    {
        clouds.AnchoredPosition = default;
        clouds.Object.IsActive = false;
    }

    public void RightToLeft(float duration, Action? onComplete) => MoveAcross(0, 1, duration, onComplete);

    void MoveAcross(float from, float to, float duration, Action? onComplete)
    {
        Tweening.Kill(clouds);
        clouds.Object.IsActive = true;
        SetProgress(from);
        Tweening.FromTo(clouds, from, to, duration, SetProgress).WithEase(Ease.OutQuad).WhenDone(() =>
        {
            onComplete?.Invoke();
            ResetUI();
        });
    }

    /// <summary>Moves the cloud bank to the given progress of the transition.</summary>
    /// <param name="progress">Progress from 0 (off-screen on the right) to 1 (off-screen on the left).</param>
    void SetProgress(float progress) => clouds.AnchoredPosition = new(-progress * (cloudsWidth + ScreenWidth), 0);

    public void LeftToRight(float duration, Action? onComplete) => MoveAcross(1, 0, duration, onComplete);
}
