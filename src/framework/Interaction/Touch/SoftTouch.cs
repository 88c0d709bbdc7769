namespace Mobbi;

/// <summary>
/// Lets every finger feel that it has touched something. Whatever it comes down on gives a little, for the eye alone, and what makes no
/// sound of its own is heard with a soft tap, or says hello.
/// </summary>
public sealed class SoftTouch : Component
{
    public const string Tap = "brick_tap";

    // Seconds after a tap, or after a thing was taken, within which it may begin a sound of its own.
    const float Answering = .1f;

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
        // Buttons give way by themselves, and a list that is moved by one of them makes no sound.
        bool isButton = thing.Get<UiControl>() is not null;
        if (thing.GetBelow<Renderer>() is not null) place.Nudge();
        else if (!isButton) yield break;
        double touched = Sound.Now;
        for (float left = Answering; left > 0; left -= Time.Delta)
        {
            if (!thing.IsAlive || isButton && finger.IsDragging || Sound.HasBegun(place, touched)) yield break;
            if (finger.IsDown && !(finger.IsDragging && Pointers.CanBeTaken(thing))) left = Answering;
            yield return Wait.Frame;
        }
        if (thing.Get<IHasVoice>()?.Greet() != true) Sound.Play(Tap, place);
    }
}
