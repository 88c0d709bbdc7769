using Mobbi;

namespace Toybox.Toys.Building;

/// <summary>Scrolls the content of a brick menu up or down, a little with each press of an arrow button.</summary>
public class ArrowMenuScroll : Component
{
    /// <summary>Initial speed of the content, in units per frame. It decreases by one per second.</summary>
    const float scrollAmount = 7;

    /// <summary>Duration of a movement, in seconds.</summary>
    const float maxDuration = 1.05f;

    /// <summary>Duration of a movement at the end of the menu, where the content only nods, in seconds.</summary>
    const float minDuration = .2f;

    /// <summary>Content of the menu.</summary>
    public UiRect? menuOptionsRect;

    /// <summary>Anchored y of the content at the top of the menu.</summary>
    public float scrollMin = -1026.162f;

    /// <summary>Anchored y of the content at the bottom of the menu.</summary>
    public float scrollMax = 304.5308f;

    readonly RunToken scrollToken = new();

    float Height
    {
        get => menuOptionsRect!.AnchoredPosition.Y;
        set => menuOptionsRect!.AnchoredPosition = menuOptionsRect.AnchoredPosition with { Y = value };
    }

    public void ArrowUpClicked() => Press(-1, scrollMin);

    public void ArrowDownClicked() => Press(1, scrollMax);

    /// <summary>Moves the content with decreasing speed, until it reaches an end of the menu.</summary>
    /// <param name="direction">1 to move the content up, -1 to move it down.</param>
    /// <param name="duration">In seconds.</param>
    public void ScrollMenu(int direction, float duration) => Run(Scroll(direction, duration));

    protected override void OnStarted() => Height = scrollMin;

    void Press(int direction, float end) =>
        ScrollMenu(direction, (Height - end) * direction >= 0 ? minDuration : maxDuration);

    IEnumerator<Wait> Scroll(int direction, float duration)
    {
        var run = scrollToken.Next();
        float speed = direction * scrollAmount;
        float end = direction < 0 ? scrollMin : scrollMax;
        // Repeated presses at the end of the menu must not push the content further and further.
        if ((Height - end) * direction > 0) Height = end;
        for (float time = 0; time <= duration; time += Time.Delta)
        {
            float height = Height + speed;
            bool hasArrived = duration > minDuration && (height - end) * direction >= 0;
            if (hasArrived)
            {
                Height = end;
                yield break;
            }
            Height = height;
            speed -= Time.Delta * direction;
            yield return Wait.Frame;
            if (!run.IsNewest) yield break;
        }
    }
}
