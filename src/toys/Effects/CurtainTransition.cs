using Mobbi;

namespace Toybox.Toys.Effects;

/// <summary>
/// Two halves that come together before the picture, so that play can rearrange what is behind, and part again. Fingers do not reach
/// through.
/// </summary>
/// <example>
/// <code>
/// curtain = Curtain.Hang&lt;TransitionWipe&gt;(AddCanvas("Curtain", new(1280, 720), distance: 2), CurtainCloth.Trees);
///
/// yield return Wait.For(curtain.CloseRoutine(2));
/// ChangeLevel();
/// yield return Wait.For(curtain.OpenRoutine(2));
/// </code>
/// </example>
/// <example when="Watches the scenery" seen="Treehouse/Dream">`Curtain.Hang&lt;T&gt;(AddCanvas(…), CurtainStyle.Trees)`</example>
public class CurtainTransition : Component
{
    /// <summary>How many units of the canvas each half reaches beyond the middle.</summary>
    const float Overlap = 333;

    /// <summary>The halves, hung beside the picture, and what both hang on.⧉3</summary>
    public UiRect treeLeftClump = null!;
    public UiRect treeRightClump = null!;
    public UiRect treeContainer = null!;

    Coroutine? moving;

    /// <summary>0 is open, 1 is shut.</summary>
    public float Shut { get; private set; }

    /// <summary>Puts an open curtain on a canvas of its own. It is asleep until it is called for.</summary>
    public static T Create<T>(UiRoot canvas, CurtainStyle cloth) where T : CurtainTransition, new()
    {
        var size = canvas.ReferenceSize ?? new(1280, 720);
        var container = canvas.Rect.Add("Curtain").Fill();
        // Wide pictures are wider, and one of 4:3 is a third higher.
        Vector2 half = new(size.Y * 1.45f + Overlap, size.Y * 1.35f);
        container.Object.IsActive = false;
        return container.Add<T>(curtain =>
        {
            // Whoever was to open it may be gone when the child comes back.
            if (canvas.Object.Scene is AbstractSubScene place) place.Leaving += curtain.Hide;
            curtain.treeContainer = container;
            curtain.treeLeftClump = Half("Left half", 0);
            curtain.treeRightClump = Half("Right half", 1);
        });

        UiRect Half(string name, int side)
        {
            var rect = container.Add(name, half, default, new(side, .5f));
            rect.Pivot = new(1 - side, .5f);
            rect.Add<UiImage>().Texture = cloth.Take(isRight: side == 1);
            return rect;
        }
    }

    public void Show() => Object.IsActive = true;

    /// <summary>Gone at once, and open for the next time.</summary>
    public void Hide()
    {
        moving?.Stop();
        SetClosedAmount(0);
        treeContainer.AnchoredPosition = default;
        Object.IsActive = false;
    }

    /// <summary>Comes together by itself.</summary>
    public void Close(float duration) => Begin(CloseRoutine(duration));

    /// <summary>Parts by itself, and is gone.</summary>
    public void Open(float duration) => Begin(OpenRoutine(duration));

    /// <summary>Rises from below as one.</summary>
    public void Rise(float duration) => Begin(RiseRoutine(duration));

    public IEnumerator<Wait> CloseRoutine(float duration)
    {
        Show();
        yield return Over(duration, progress => SetClosedAmount(Easing.Quadratic.Out(progress)));
        SetClosedAmount(1);
    }

    public IEnumerator<Wait> OpenRoutine(float duration)
    {
        Show();
        yield return Over(duration, progress => SetClosedAmount(1 - Easing.Quadratic.Out(progress)));
        Hide();
    }

    public IEnumerator<Wait> RiseRoutine(float duration)
    {
        Show();
        SetClosedAmount(1);
        yield return Over(duration,
            progress => treeContainer.AnchoredPosition = new(0, -1.2f * treeLeftClump.Height * (1 - Easing.Quadratic.In(progress))));
        treeContainer.AnchoredPosition = default;
    }

    void Begin(IEnumerator<Wait> steps)
    {
        Show();
        Restart(ref moving, steps);
    }

    void SetClosedAmount(float shut)
    {
        Shut = shut;
        float way = shut * (treeContainer.Width / 2 + Overlap);
        treeLeftClump.AnchoredPosition = treeLeftClump.AnchoredPosition with { X = way };
        treeRightClump.AnchoredPosition = treeRightClump.AnchoredPosition with { X = -way };
    }
}
