using Mobbi;

namespace Toybox.Toys.Building;

/// <summary>Scrolls a brick menu up or down by a few bricks each time an arrow button is pressed.</summary>
public class ArrowMenuScroll : Component
{
    /// <summary>Initial scroll speed of the brick menu, in canvas units per frame. The speed decreases by 1 per second.</summary>
    const float scrollAmount = 7;

    /// <summary>Duration of the scrolling after an arrow button is pressed, in seconds.</summary>
    const float maxDuration = 1.05f;

    /// <summary>Duration of the bounce when an arrow button is pressed while the menu is at its end, in seconds.</summary>
    const float minDuration = .2f;

    /// <summary>Rectangle that contains the bricks of the menu and is moved to scroll it.</summary>
    public UiRect menuOptionsRect = null!;

    /// <summary>Anchored y position of the menu's content when the menu is scrolled to the top, in canvas units.</summary>
    public float scrollMin = -1026.162f;

    /// <summary>Anchored y position of the menu's content when the menu is scrolled to the bottom, in canvas units.</summary>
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
    /// Scrolls the brick menu with decreasing speed until the duration is over or an end of the menu is reached. A scroll that is as short
    /// as a bounce may move past the end, to show the player that there are no more bricks.
    /// </summary>
    /// <param name="direction">1 to move the content up, -1 to move it down.</param>
    /// <param name="duration">Maximum duration of the scrolling, in seconds.</param>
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

    /// <summary>Returns the distance by which a position is beyond an end of the menu. Negative if it is still within the menu.</summary>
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
