using Mobbi;
using Mobbi.Mazes;

namespace Toybox.Toys.Mazes;

/// <summary>
/// Panel with the four arrow buttons that steer the vehicle in a maze game. Stays off-screen until the vehicle is in the maze.
/// </summary>
public class MazeArrowPanel : Component
{
    const float SlideSeconds = .3f;
    const float HighlightSeconds = .25f;

    public Transform buttonRight = null!;
    public Transform buttonLeft = null!;
    public Transform buttonUp = null!;
    public Transform buttonDown = null!;

    /// <summary>Anchored x position of the panel while it is off-screen, in canvas units.</summary>
    public float OffscreenX = 575;

    public Ease slideEase = Ease.OutQuad;

    Tweener? slide;

    public Transform? GetButton(MazeDirection direction) => direction switch
    {
        MazeDirection.Left => buttonLeft,
        MazeDirection.Right => buttonRight,
        MazeDirection.Up => buttonUp,
        MazeDirection.Down => buttonDown,
        _ => null,
    };

    public void Hide()
    {
        slide?.Kill();
        MoveTo(OffscreenX);
    }

    public void Show()
    {
        Hide();
        slide = Tweening.FromTo(this, OffscreenX, 0, SlideSeconds, MoveTo).WithEase(slideEase);
    }

    public void SignalButton(MazeDirection direction)
    {
        if (GetButton(direction) is { } button) HighlightButton(button);
    }

    protected override void OnEnabled() => Hide();

    void MoveTo(float x)
    {
        var rect = this.Require<UiRect>();
        rect.AnchoredPosition = rect.AnchoredPosition with { X = x };
    }

    // Highlights an arrow button: it grows in the first half of the animation and shrinks in the second half.
    Coroutine HighlightButton(Transform button) => Over(HighlightSeconds, progress =>
    {
        const float Peak = .5f, MaxGrowth = .25f;
        bool isGrowing = progress < Peak;
        float growth = isGrowing
            ? Easing.Quadratic.Out(progress / Peak)
            : 1 - Easing.Quadratic.In((progress - Peak) / (1 - Peak));
        button.LocalScale = new(1 + MaxGrowth * growth);
    });
}
