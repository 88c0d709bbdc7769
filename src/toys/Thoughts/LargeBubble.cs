using Mobbi;

namespace Toybox.Toys.Thoughts;

/// <summary>
/// Enlarged copy of a thought bubble. It opens by flying from the original to the middle of the screen. It flies back when the player taps
/// anywhere, and closes when the player leaves the scene.
/// </summary>
public class LargeBubble : Component, IPointerClick
{
    enum State
    {
        Closed, Flying, Open,
    }

    const float FlightSeconds = .5f;
    const float SmallScale = .4f;
    const float VeilAlpha = .3f;
    const float BurstSeconds = .5f;
    const float BurstRadius = 250;

    /// <summary>Height of the enlarged bubble's flight arc, in canvas units.</summary>
    public float arc = 250;

    public string? openSound = "bubble_pop";
    public string? closeSound = "bubble_pop";

    internal PictureBubble smallBubble = null!;
    internal UiRect sheet = null!;
    internal UiRect cloud = null!;
    internal UiImage image = null!;
    internal UiImage veil = null!;
    internal UiRect[] puffs = [];

    readonly GenerationCounter flightGeneration = new();
    State state;
    TransitionData? transitionData;

    /// <summary>Whether the enlarged bubble is visible, including while it is flying.</summary>
    public bool IsOpen => state != State.Closed;

    /// <summary>
    /// Whether the enlarged bubble is flying to or from the middle of the screen. It cannot be opened or closed during the flight.
    /// </summary>
    public bool IsFlying => state == State.Flying;

    bool CanOpen => !IsOpen && smallBubble.IsShown && (transitionData?.IsActiveScene ?? true);

    public void Toggle()
    {
        if (IsOpen) Close();
        else Open();
    }

    public void Open()
    {
        if (!CanOpen) return;
        image.Texture = smallBubble.Picture;
        image.IsEnabled = smallBubble.Picture is not null;
        state = State.Flying;
        ShowOnly(isEnlarged: true);
        smallBubble.PlaySound(openSound);
        RunCoroutine(Fly(flightGeneration.StartNew(), isOpening: true));
    }

    public void Close()
    {
        if (!IsOpen || IsFlying) return;
        state = State.Flying;
        smallBubble.PlaySound(closeSound);
        RunCoroutine(Fly(flightGeneration.StartNew(), isOpening: false));
    }

    /// <summary>Closes the enlarged bubble without an animation, and shows the original bubble again.</summary>
    public void CloseImmediately()
    {
        if (!IsOpen) return;
        flightGeneration.Cancel();
        state = State.Closed;
        ShowOnly(isEnlarged: false);
    }

    public void OnPointerClick(PointerEvent pointer) => Close();

    /// <summary>Makes the enlarged bubble burst into small clouds at its current position.</summary>
    internal void Burst()
    {
        var centre = cloud.AnchoredPosition;
        CloseImmediately();
        smallBubble.cloud.Object.IsActive = false;
        foreach (var puff in puffs) Fling(puff, centre);
    }

    protected override void OnStarted()
    {
        transitionData = Object.Scene.FindAll<TransitionData>().FirstOrDefault();
        transitionData?.OnTransitionAway += CloseImmediately;
    }

    protected override void OnDestroyed() => transitionData?.OnTransitionAway -= CloseImmediately;

    /// <summary>Shows either the enlarged bubble or the original.</summary>
    void ShowOnly(bool isEnlarged)
    {
        cloud.Object.IsActive = isEnlarged;
        veil.Object.IsActive = isEnlarged;
        smallBubble.face.Object.IsActive = !isEnlarged;
    }

    /// <summary>Makes a puff of the burst bubble fly outward and shrink until it is gone.</summary>
    void Fling(UiRect puff, Vector2 centre)
    {
        var offset = GameRandom.PointInCircle() * BurstRadius;
        puff.Object.IsActive = true;
        Over(BurstSeconds, progress =>
        {
            puff.AnchoredPosition = centre + offset * (1 + Ease.OutCubic.Evaluate(progress));
            puff.Transform.LocalScale = new(1 - Ease.InBack.Evaluate(progress));
        }, onComplete: () => puff.Object.IsActive = false);
    }

    IEnumerator<Wait> Fly(GenerationCounter.Generation generation, bool isOpening)
    {
        for (float time = 0; time < FlightSeconds; time += Time.Delta)
        {
            ApplyProgress(isOpening ? time / FlightSeconds : 1 - time / FlightSeconds);
            yield return Wait.NextFrame;
            if (!generation.IsCurrent) yield break;
        }
        if (isOpening)
        {
            state = State.Open;
            ApplyProgress(1);
        }
        else CloseImmediately();
    }

    /// <summary>Sets the position and scale of the enlarged bubble during its flight.</summary>
    /// <param name="progress">Progress of the flight, from 0 at the original to 1 in the middle of the screen.</param>
    void ApplyProgress(float progress)
    {
        var pixel = Camera.Main?.ToScreen(smallBubble.cloud.Position) ?? default;
        var smallPosition = sheet.PixelToLocal(new(pixel.X, pixel.Y)) ?? default;
        cloud.AnchoredPosition = smallPosition * (1 - progress) + new Vector2(0, arc * MathF.Sin(progress * MathF.PI));
        cloud.Transform.LocalScale = new(float.Lerp(SmallScale, 1, progress));
        veil.Alpha = VeilAlpha * progress;
    }
}
