/*
 * Makes an object hop on the spot, after a tap or a call to Cheer, from the height it had when the
 * component was created.
 */
namespace Toybox.Examples;

/// <summary>Jumps for joy when asked to.</summary>
public sealed class Watcher : Component, IPointerClick
{
    readonly RunToken jump = new();
    float ground;

    protected override void OnCreated() => ground = Transform.LocalPosition.Y;

    public void OnPointerClick(PointerEvent finger) => Cheer(1);

    public void Cheer(int times) => Run(Jump(times));

    IEnumerator<Wait> Jump(int times)
    {
        const float Air = .42f;
        // A new token ends an older jump at its next check, so that two never fight over the
        // height. The modulo below restarts the arc every .42 seconds: three jumps take 1.26.
        var run = jump.Next();
        for (float time = 0; time < times * Air && run.IsNewest; time += Time.Delta)
        {
            var place = Transform.LocalPosition;
            Transform.LocalPosition = place with { Y = ground + .9f * Timing.Arc(time % Air, 0, Air) };
            yield return Wait.Frame;
        }
        if (run.IsNewest) Transform.LocalPosition = Transform.LocalPosition with { Y = ground };
    }
}
