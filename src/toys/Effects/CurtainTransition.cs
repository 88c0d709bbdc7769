using Mobbi;

namespace Toybox.Toys.Effects;

/// <summary>
/// Scene transition with a two-part curtain that closes from both sides to hide a change, then opens again. Blocks taps while visible.
/// </summary>
/// <example>
/// <code>
/// curtain = CurtainTransition.Create&lt;TransitionWipe&gt;(AddCanvas("Curtain", new(1280, 720), distance: 2), CurtainStyle.Trees);
///
/// yield return Wait.For(curtain.CloseRoutine(2));
/// ChangeLevel();
/// yield return Wait.For(curtain.OpenRoutine(2));
/// </code>
/// </example>
/// <example section="Scenery and effects" seen="Treehouse/Dream">
/// `CurtainTransition.Create&lt;T&gt;(AddCanvas(…), CurtainStyle.Trees)`
/// </example>
public class CurtainTransition : Component
{
    /// <summary>Overlap of each closed half beyond the centre of the screen, in canvas units.</summary>
    const float Overlap = 333;

    /// <summary>Left half of the curtain. Off-screen while the curtain is open.</summary>
    public UiRect leftHalf = null!;

    /// <summary>Right half of the curtain. Off-screen while the curtain is open.</summary>
    public UiRect rightHalf = null!;

    /// <summary>Parent of both halves of the curtain.</summary>
    public UiRect container = null!;

    Coroutine? moving;

    /// <summary>How far the curtain is closed, from 0 (open) to 1 (closed).</summary>
    public float ClosedAmount { get; private set; }

    /// <summary>Adds an open, inactive curtain to a canvas.</summary>
    /// <param name="canRise">Whether to add a ragged top edge, which <see cref="Rise"/> requires.</param>
    public static T Create<T>(UiRoot canvas, CurtainStyle style, bool canRise = false) where T : CurtainTransition, new()
    {
        var halfSize = GetHalfSize(canvasHeight: canvas.ReferenceSize?.Y ?? 720);
        var container = canvas.Rect.AddChild("Curtain").FillParent();
        container.Object.IsActive = false;
        return container.Add<T>(curtain =>
        {
            // If the player leaves the scene, the coroutine that opens the curtain may be stopped.
            if (canvas.Object.Scene is AbstractSubScene subScene) subScene.Leaving += curtain.Hide;
            curtain.container = container;
            curtain.leftHalf = AddHalf("Left half", isRight: false);
            curtain.rightHalf = AddHalf("Right half", isRight: true);
        });

        UiRect AddHalf(string name, bool isRight)
        {
            int anchorX = isRight ? 1 : 0;
            var half = container.AddChild(name, halfSize, default, new(anchorX, .5f));
            half.Pivot = new(1 - anchorX, .5f);
            half.Add<UiImage>().Texture = style.RenderHalf(isRight);
            if (canRise) AddTopEdge(half, isRight);
            return half;
        }

        void AddTopEdge(UiRect half, bool isRight)
        {
            var edge = half.AddChild("Upper edge", halfSize * new Vector2(1, CurtainStyle.TopEdgeRatio), default, new(.5f, 1));
            edge.Pivot = new(.5f, 0);
            edge.Add<UiImage>().Texture = style.RenderTopEdge(isRight);
        }
    }

    /// <summary>Returns the size of each half of the curtain, in canvas units. Large enough for all aspect ratios.</summary>
    static Vector2 GetHalfSize(float canvasHeight)
    {
        // Size of each half relative to the height of the canvas. Covers the widest screen, and a 4:3 screen, whose canvas is a third
        // higher.
        const float WidthRatio = 1.45f, HeightRatio = 1.35f;
        return new(canvasHeight * WidthRatio + Overlap, canvasHeight * HeightRatio);
    }

    public void Show() => Object.IsActive = true;

    /// <summary>Opens and hides the curtain immediately, without an animation.</summary>
    public void Hide()
    {
        moving?.Stop();
        ResetAndDeactivate();
    }

    /// <summary>Closes the curtain from both sides.</summary>
    public void Close(float duration) => RestartMove(CloseRoutine(duration));

    /// <summary>Opens the curtain to both sides, then hides it.</summary>
    public void Open(float duration) => RestartMove(OpenRoutine(duration));

    /// <summary>Raises the closed curtain from below the screen. Requires a curtain created with <c>canRise</c>.</summary>
    public void Rise(float duration) => RestartMove(RiseRoutine(duration));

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
        ResetAndDeactivate();
    }

    IEnumerator<Wait> RiseRoutine(float duration)
    {
        Show();
        SetClosedAmount(1);
        float hiddenY = -(1 + CurtainStyle.TopEdgeRatio) * leftHalf.Height;
        yield return Over(duration, progress =>
        {
            float y = hiddenY * (1 - Easing.Quadratic.In(progress));
            container.AnchoredPosition = new(0, y);
        });
        container.AnchoredPosition = default;
    }

    void ResetAndDeactivate()
    {
        SetClosedAmount(0);
        container.AnchoredPosition = default;
        Object.IsActive = false;
    }

    void RestartMove(IEnumerator<Wait> steps)
    {
        // Coroutines do not run on an inactive object.
        Show();
        Restart(ref moving, steps);
    }

    void SetClosedAmount(float amount)
    {
        ClosedAmount = amount;
        float distance = amount * (container.Width / 2 + Overlap);
        leftHalf.AnchoredPosition = leftHalf.AnchoredPosition with { X = distance };
        rightHalf.AnchoredPosition = rightHalf.AnchoredPosition with { X = -distance };
    }
}
