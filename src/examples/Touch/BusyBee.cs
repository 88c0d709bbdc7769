using Mobbi.Paths;

namespace Toybox.Examples;

/// <summary>Flies its round from flower to flower. Tickled, it hurries.</summary>
public sealed class BusyBee : PathFollowerController, IPointerDown
{
    /// <summary>How much faster it flies, and for how many seconds.</summary>
    public float haste = 2.5f, hurriesFor = 2;

    readonly RunToken hurry = new();
    float pace = 1;

    void IPointerDown.OnPointerDown(PointerEvent finger)
    {
        Sound.Play("sfx_beee_bee_on_tap", Transform);
        pathFollower!.Children[0].SpinBy(new(0, 0, 360), .6f).Eased(Ease.InOutQuad);
        Run(Hurry());
    }

    public override void Move(float amount) => base.Move(amount * pace);

    IEnumerator<Wait> Hurry()
    {
        var run = hurry.Next();
        pace = haste;
        yield return Wait.Seconds(hurriesFor);
        if (run.IsNewest) pace = 1;
    }
}
