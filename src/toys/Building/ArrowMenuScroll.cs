using Mobbi;

namespace Toybox.Toys.Building;

/// <summary>Arrow button scrolling for a brick menu. Each press scrolls by a few bricks.</summary>
public class ArrowMenuScroll : Component
{
    /// <summary>Initial scroll speed, in canvas units per frame. Decreases by 1 per second.</summary>
    const float scrollAmount = 7;

    /// <summary>Maximum scroll duration after an arrow button press, in seconds.</summary>
    const float maxDuration = 1.05f;

    /// <summary>Duration of the bounce when an arrow button is pressed at the end of the menu, in seconds.</summary>
    const float minDuration = .2f;

    /// <summary>Scrolling content of the menu, which contains the bricks.</summary>
    public UiRect menuOptionsRect = null!;

    /// <summary>Anchored y position of the content when scrolled to the top, in canvas units.</summary>
    public float scrollMin = -1026.162f;

    /// <summary>Anchored y position of the content when scrolled to the bottom, in canvas units.</summary>
    public float scrollMax = 304.5308f;

    readonly GenerationCounter scrollGenerations = new();

    float ScrollPosition
    {
        get => menuOptionsRect.AnchoredPosition.Y;
        set => menuOptionsRect.AnchoredPosition = menuOptionsRect.AnchoredPosition with { Y = value };
    }

    public void ArrowUpClicked() => ScrollTowards(scrollMin, -1);

    public void ArrowDownClicked() => ScrollTowards(scrollMax, 1);

    /// <summary>
    /// Scrolls the brick menu, slowing down gradually, until the time is up or the end of the menu is reached. A scroll as short as a
    /// bounce may overshoot the end, to show that there are no more bricks.
    /// </summary>
    /// <param name="direction">1 to move the content up, -1 to move it down.</param>
    /// <param name="duration">Maximum duration, in seconds.</param>
    public void ScrollMenu(int direction, float duration)
    {
        bool isBounce = duration <= minDuration;
        RunCoroutine(Scroll(direction, duration, stopsAtEnd: !isBounce));
    }

    protected override void OnStarted() => ScrollPosition = scrollMin;

    void ScrollTowards(float end, int direction)
    {
        bool isAtEnd = GetOvershoot(ScrollPosition, end, direction) >= 0;
        ScrollMenu(direction, isAtEnd ? minDuration : maxDuration);
    }

    /// <summary>Returns how far a scroll position is beyond the end of the menu. Negative if it is still within the menu.</summary>
    static float GetOvershoot(float position, float end, int direction) => (position - end) * direction;

    IEnumerator<Wait> Scroll(int direction, float duration, bool stopsAtEnd)
    {
        var generation = scrollGenerations.StartNew();
        float unitsPerFrame = direction * scrollAmount;
        float end = direction < 0 ? scrollMin : scrollMax;
        // Return to the end of the menu, so that repeated presses of the arrow do not scroll beyond it.
        if (GetOvershoot(ScrollPosition, end, direction) > 0) ScrollPosition = end;
        for (float time = 0; time <= duration; time += Time.Delta)
        {
            float nextPosition = ScrollPosition + unitsPerFrame;
            if (stopsAtEnd && GetOvershoot(nextPosition, end, direction) >= 0)
            {
                ScrollPosition = end;
                yield break;
            }
            ScrollPosition = nextPosition;
            unitsPerFrame -= Time.Delta * direction;
            yield return Wait.NextFrame;
            if (!generation.IsCurrent) yield break;
        }
    }
}
