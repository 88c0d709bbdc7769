namespace Toybox.Examples;

/// <summary>A big button: it goes down under the finger, plays its sound, and whoever stands on it hops.</summary>
public sealed class SoundButton : Component, IPointerDown
{
    public string sound = "tap";

    /// <summary>The part that goes down.</summary>
    public Transform? cap;

    public Transform? friend;

    public float depth = .22f;

    readonly RunToken press = new();

    // A child should not have to lift the finger to be answered.
    public void OnPointerDown(PointerEvent finger)
    {
        Sound.Play(sound, Transform);
        Run(Press());
    }

    IEnumerator<Wait> Press()
    {
        var run = press.Next();
        var standing = friend!.LocalPosition with { Y = 0 };
        for (float time = 0; time < .8f && run.IsNewest; time += Time.Delta)
        {
            float down = time < .08f ? time / .08f : MathF.Max(0, 1 - (time - .08f) / .18f);
            float squash = time < .1f ? 0 : .14f * Timing.Settle(time - .1f);
            cap!.LocalPosition = new(0, -depth * down, 0);
            friend.LocalPosition = standing + new Vector3(0, .8f * Timing.Arc(time, .1f, .45f), 0);
            cap.LocalScale = new(1 + squash / 3, 1 - squash, 1 + squash / 3);
            yield return Wait.Frame;
        }
        if (run.IsNewest) (cap!.LocalPosition, cap.LocalScale, friend.LocalPosition) = (default, Vector3.One, standing);
    }
}
