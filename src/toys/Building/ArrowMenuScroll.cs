using Mobbi;

namespace Toybox.Toys.Building;

/// <summary>Scrolls a brick menu up or down by a few bricks each time an arrow button is pressed.</summary>
public class ArrowMenuScroll : Component
{
    /// <summary>Initial scroll speed of the brick menu, in canvas units per frame. The speed decreases by 1 per second.</summary>
    const float scrollAmount = 7;

    /// <summary>Duration of the scrolling after an arrow button is pressed, in seconds.</summary>
    const float maxDuration = 1.05f;

    /// <summary>Duration of the scrolling after an arrow button is pressed while the menu is at its end, in seconds.</summary>
    const float minDuration = .2f;

    /// <summary>Rectangle that contains the bricks of the menu and is moved to scroll it.</summary>
    public UiRect? menuOptionsRect;

    /// <summary>Anchored y position of the menu's content when the menu is scrolled to the top.</summary>
    public float scrollMin = -1026.162f;

    /// <summary>Anchored y position of the menu's content when the menu is scrolled to the bottom.</summary>
    public float scrollMax = 304.5308f;

    readonly GenerationCounter scrollGenerations = new();

    float Height
    {
        get => menuOptionsRect!.AnchoredPosition.Y;
        set => menuOptionsRect!.AnchoredPosition = menuOptionsRect.AnchoredPosition with { Y = value };
    }

    public void ArrowUpClicked() => ScrollTowards(scrollMin, -1);

    public void ArrowDownClicked() => ScrollTowards(scrollMax, 1);

    /// <summary>Scrolls the brick menu with decreasing speed until the duration is over or an end of the menu is reached.</summary>
    /// <param name="direction">1 to move the content up, -1 to move it down.</param>
    /// <param name="duration">Maximum duration of the scrolling, in seconds.</param>
    public void ScrollMenu(int direction, float duration) => RunCoroutine(Scroll(direction, duration));

    protected override void OnStarted() => Height = scrollMin;

    void ScrollTowards(float end, int direction)
    {
        bool isAtEnd = (Height - end) * direction >= 0;
        ScrollMenu(direction, isAtEnd ? minDuration : maxDuration);
    }

    IEnumerator<Wait> Scroll(int direction, float duration)
    {
        var generation = scrollGenerations.StartNew();
        float speed = direction * scrollAmount;
        float end = direction < 0 ? scrollMin : scrollMax;
        // A short scroll at an end of the menu moves past the end, to show the player that there are no more bricks.
        bool stopsAtEnd = duration > minDuration;
        // Repeated presses at an end of the menu must not scroll its content any further.
        if ((Height - end) * direction > 0) Height = end;
        for (float time = 0; time <= duration; time += Time.Delta)
        {
            float nextHeight = Height + speed;
            if (stopsAtEnd && (nextHeight - end) * direction >= 0)
            {
                Height = end;
                yield break;
            }
            Height = nextHeight;
            speed -= Time.Delta * direction;
            yield return Wait.NextFrame;
            if (!generation.IsCurrent) yield break;
        }
    }
}
