using Mobbi;

namespace Toybox.Toys.Building;

/// <summary>Moves what a menu of bricks holds up or down, with a short glide for each press of an arrow.</summary>
public class ArrowMenuScroll : Component
{
    /// <summary>Units that a glide begins with in each frame. It loses one a second.</summary>
    const float scrollAmount = 7;

    /// <summary>Seconds of a glide, and of one at the end of the menu, which only nods.⧉2</summary>
    const float maxDuration = 1.05f;
    const float minDuration = .2f;

    /// <summary>What the menu holds.</summary>
    public UiRect? menuOptionsRect;

    /// <summary>From here to there its anchored position goes.⧉2</summary>
    public float scrollMin = -1026.162f;
    public float scrollMax = 304.5308f;

    readonly RunToken scrollToken = new();

    float Height
    {
        get => menuOptionsRect!.AnchoredPosition.Y;
        set => menuOptionsRect!.AnchoredPosition = menuOptionsRect.AnchoredPosition with { Y = value };
    }

    public void ArrowUpClicked() => Press(-1, scrollMin);

    public void ArrowDownClicked() => Press(1, scrollMax);

    /// <param name="direction">1 is up, -1 down.</param>
    public void ScrollMenu(int direction, float duration) => Run(Scroll(direction, duration));

    protected override void OnStarted() => Height = scrollMin;

    void Press(int direction, float end) =>
        ScrollMenu(direction, (Height - end) * direction >= 0 ? minDuration : maxDuration);

    IEnumerator<Wait> Scroll(int direction, float duration)
    {
        var run = scrollToken.Next();
        float speed = direction * scrollAmount;
        float end = direction < 0 ? scrollMin : scrollMax;
        // However often an arrow is pressed at the end, the menu goes no further than one nod.
        if ((Height - end) * direction > 0) Height = end;
        for (float time = 0; time <= duration; time += Time.Delta)
        {
            float height = Height + speed;
            bool isThere = duration > minDuration && (height - end) * direction >= 0;
            Height = isThere ? end : height;
            if (isThere) yield break;
            speed -= Time.Delta * direction;
            yield return Wait.Frame;
            if (!run.IsNewest) yield break;
        }
    }
}
