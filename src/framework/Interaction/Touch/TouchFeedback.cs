namespace Mobbi;

/// <summary>
/// Lets every finger feel that it has touched something. Whatever it comes down on gives a little, for the eye alone, and what makes no
/// sound of its own is heard with a soft tap, or says hello.
/// </summary>
public sealed class TouchFeedback : Component
{
    public const string Tap = "brick_tap";

    // Seconds after a tap, or after a thing was taken, within which it may begin a sound of its own.
    const float Answering = .1f;

    // The same for somebody who is lifted, and who cries out only when he hangs in the air, or lands.
    const float Lifting = .35f;

    // Seconds by which a touch may have been answered before it is seen here: speakers play on in the middle of a step.
    const float Sooner = .05f;

    protected override void OnUpdate()
    {
        var fingers = Pointers.Fingers;
        for (int i = 0; i < fingers.Count; i++)
            if (fingers[i] is { IsNew: true } finger && (finger.Pressed ?? finger.Dragged) is { IsAlive: true } thing
                && thing.Scene == Object.Scene && !Pointers.IsBackdrop(thing)) Run(Answer(finger, thing));
    }

    static IEnumerator<Wait> Answer(PointerEvent finger, SceneObject thing)
    {
        var place = thing.Transform;
        // Buttons give way by themselves. They, lists and water are heard at a tap, and not when a finger moves along on them.
        bool isThing = thing.Get<UiControl>() is null && thing.GetBelow<Renderer>() is { Role: not RenderRole.Water };
        if (isThing) place.Nudge();
        double touched = Sound.Now - Sooner;
        bool isTaken = false;
        float lifting = thing.Get<IGreeter>() is null ? Answering : Lifting;
        for (float left = lifting; left > 0; left -= Time.Delta)
        {
            if (!thing.IsActiveInHierarchy || !isThing && finger.IsDragging || Sound.HasBegun(place, touched)) yield break;
            isTaken |= finger.IsDragging && Pointers.CanBeDragged(thing);
            if (!isTaken) left = finger.IsDown ? lifting : MathF.Min(left, Answering);
            yield return Wait.Frame;
        }
        if (thing.Get<IGreeter>()?.Greet() != true) Sound.Play(Tap, place);
    }
}
