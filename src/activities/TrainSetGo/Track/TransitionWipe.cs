using Toybox.Toys.Effects;

namespace Mobbi.TrainSetGo;

/// <summary>A bank of clouds that passes over the whole picture, so that the train can get elsewhere behind it.</summary>
public class TransitionWipe : Component
{
    /// <summary>In units of the canvas. The bank's ends are ragged, and let the land show through.</summary>
    const float cloudsWidth = 2800, High = 990, Fringe = 450;

    UiRoot canvas = null!;
    UiRect clouds = null!;

    public bool IsPassing => clouds.Object.IsActive;

    public bool HidesAll => -clouds.AnchoredPosition.X is var passed && passed >= ScreenCover + Fringe && passed <= cloudsWidth - Fringe;

    // Windows change their size.
    float ScreenCover => Screen.Width / canvas.ScaleFactor;

    /// <summary>Puts one up, beyond the right edge of the picture.</summary>
    public static TransitionWipe AddTo(Scene scene)
    {
        var canvas = scene.Add("Clouds").With<UiRoot>();
        canvas.ReferenceSize = new(1280, 720);
        canvas.SortingOrder = 10;
        var clouds = canvas.Rect.Add("Bank", new(cloudsWidth, High), anchor: new(1, .5f));
        clouds.Pivot = new(0, .5f);
        // Each half is ragged on its inner side, so they are hung the other way round.
        for (int side = 0; side < 2; side++)
            clouds.AddPicture("Half", CurtainCloth.Clouds.Take(isRight: side == 0), new(cloudsWidth / 2, High),
                new((side - .5f) * cloudsWidth / 2, 0)).KeepsShape = false;
        return canvas.With<TransitionWipe>(wipe =>
        {
            wipe.canvas = canvas;
            wipe.clouds = clouds;
        });
    }

    public void RightToLeft(float duration, Action? onComplete) => Pass(0, 1, duration, onComplete);

    public void LeftToRight(float duration, Action? onComplete) => Pass(1, 0, duration, onComplete);

    protected override void OnCreated() => clouds.Object.IsActive = false;

    void Pass(float from, float to, float duration, Action? onComplete)
    {
        Audio_TrainSetGo.PlaySound(Audio_TrainSetGo.SFX.tsg_transition_cloud_ui);
        Glides.Kill(clouds);
        clouds.Object.IsActive = true;
        Place(from);
        Glides.Value(clouds, from, to, duration, Place).Eased(Ease.OutQuad).WhenDone(() =>
        {
            clouds.Object.IsActive = false;
            onComplete?.Invoke();
        });
    }

    /// <param name="share">0 is beyond the right edge, 1 beyond the left.</param>
    void Place(float share) => clouds.AnchoredPosition = new(-share * (cloudsWidth + ScreenCover), 0);
}
