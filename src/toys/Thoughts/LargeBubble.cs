using Mobbi;

namespace Toybox.Toys.Thoughts;

/// <summary>
/// The large copy of a thought bubble. It flies from the small one to the middle of the screen, and back at a tap anywhere. It shuts when
/// its place is left.
/// </summary>
public class LargeBubble : Component, IPointerClick
{
    const float FlightSeconds = .5f;
    const float SmallScale = .4f;
    const float BurstSeconds = .5f;
    const float BurstRadius = 250;

    /// <summary>How high it swings on its way, in units of the canvas.</summary>
    public float arc = 250;

    public string? openSound = "bubble_pop";
    public string? closeSound = "bubble_pop";

    internal PictureBubble small = null!;
    internal UiRect sheet = null!;
    internal UiRect cloud = null!;
    internal UiImage image = null!;
    internal UiImage veil = null!;
    internal UiRect[] puffs = [];

    readonly RunToken flightToken = new();
    TransitionData? place;

    /// <summary>From when it sets out until it is back.</summary>
    public bool IsOpen { get; private set; }

    /// <summary>On its way it takes no orders to open or close.</summary>
    public bool IsFlying { get; private set; }

    public void Toggle()
    {
        if (IsOpen) Close();
        else Open();
    }

    public void Open()
    {
        if (IsOpen || !small.IsShown || place is { IsActiveScene: false }) return;
        image.Texture = small.Picture;
        image.IsEnabled = small.Picture is not null;
        SetOpen(on: true);
        small.PlaySound(openSound);
        Run(Fly(flightToken.Next(), isOpening: true));
    }

    public void Close()
    {
        if (!IsOpen || IsFlying) return;
        small.PlaySound(closeSound);
        Run(Fly(flightToken.Next(), isOpening: false));
    }

    /// <summary>Is gone at once, and the small one is back.</summary>
    public void Shut()
    {
        if (!IsOpen) return;
        flightToken.Cancel();
        IsFlying = false;
        SetOpen(on: false);
    }

    public void OnPointerClick(PointerEvent pointer) => Close();

    /// <summary>Breaks into puffs where it is.</summary>
    internal void Burst()
    {
        var centre = cloud.AnchoredPosition;
        Shut();
        small.cloud.Object.IsActive = false;
        foreach (var puff in puffs)
        {
            var off = Chance.InCircle() * BurstRadius;
            puff.Object.IsActive = true;
            Over(BurstSeconds, progress =>
            {
                puff.AnchoredPosition = centre + off * (1 + Ease.OutCubic.Evaluate(progress));
                puff.Transform.LocalScale = new(1 - Ease.InBack.Evaluate(progress));
            }, onComplete: () => puff.Object.IsActive = false);
        }
    }

    protected override void OnStarted()
    {
        place = Object.Scene.FindAll<TransitionData>().FirstOrDefault();
        place?.OnTransitionAway += Shut;
    }

    protected override void OnDestroyed() => place?.OnTransitionAway -= Shut;

    void SetOpen(bool on)
    {
        cloud.Object.IsActive = on;
        veil.Object.IsActive = on;
        IsOpen = on;
        small.face.Object.IsActive = !on;
    }

    IEnumerator<Wait> Fly(RunToken.RunOf run, bool isOpening)
    {
        IsFlying = true;
        for (float time = 0; time < FlightSeconds; time += Time.Delta)
        {
            ApplyProgress(isOpening ? time / FlightSeconds : 1 - time / FlightSeconds);
            yield return Wait.Frame;
            if (!run.IsNewest) yield break;
        }
        IsFlying = false;
        if (isOpening) ApplyProgress(1);
        else Shut();
    }

    /// <param name="progress">0 at the small one, 1 in the middle.</param>
    void ApplyProgress(float progress)
    {
        var pixel = Camera.Main?.ToScreen(small.cloud.Position) ?? default;
        var home = sheet.ToLocal(new(pixel.X, pixel.Y)) ?? default;
        cloud.AnchoredPosition = home * (1 - progress) + new Vector2(0, arc * MathF.Sin(progress * MathF.PI));
        cloud.Transform.LocalScale = new(float.Lerp(SmallScale, 1, progress));
        veil.Alpha = .3f * progress;
    }
}
