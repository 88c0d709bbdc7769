namespace Mobbi.FoodFun;

/// <summary>One star at the end of a round. It rises from the sheet to its own place, twinkles, bobs, and leaves upwards.</summary>
public sealed class StarCollection : Component, IPointerDown
{
    public UiRect star = null!;
    public UiRect[] starShines = [];

    bool inTransition;
    float waved;

    /// <summary>From its rise until it has left.</summary>
    public bool IsActive => Object.IsActive;

    public bool IsWaving { get; set; }

    public void SpawnStar(Vector3 startPosition)
    {
        Object.IsActive = true;
        waved = 0;
        Run(StarAnimation(Transform.PointFromWorld(startPosition).AsVector2()));
        foreach (var shine in starShines) Run(Shine(shine));
    }

    public void RemoveStar() => Run(StarExit());

    public void Hide() => Object.IsActive = IsWaving = false;

    public void OnPointerDown(PointerEvent finger)
    {
        if (inTransition) return;
        Sound.PlayAgain("sfx_sparkle");
        Run(Utils.DoActionForDuration(.6f, share => star.Transform.LocalAngles = new(0, 0, -360 * Easing.Back.Out(share))));
    }

    protected override void OnUpdate()
    {
        if (IsWaving && !inTransition) star.AnchoredPosition = new(0, 30 * MathF.Sin(2.5f * (waved += Time.Delta)));
    }

    IEnumerator<Wait> StarAnimation(Vector2 start)
    {
        inTransition = true;
        star.Transform.LocalAngles = default;
        return Utils.DoActionForDuration(1, share =>
        {
            star.AnchoredPosition = (start * (1 - share)).Add(y: 50 * Timing.Arc(share));
            star.Transform.LocalScale = new(share + .5f * Timing.Arc(share));
        }, () => inTransition = false);
    }

    IEnumerator<Wait> StarExit()
    {
        inTransition = true;
        return Utils.DoActionForDuration(.5f, share => star.AnchoredPosition = new(0, 350 * share), Hide);
    }

    static IEnumerator<Wait> Shine(UiRect shine)
    {
        shine.Transform.LocalScale = Vector3.Zero;
        while (true)
        {
            yield return Wait.Seconds(Chance.Between(.5f, 1.5f));
            shine.AnchoredPosition = 10 * new Vector2(Chance.Between(-9, 9), Chance.Between(-9, 9));
            foreach (float share in Time.Shares(Chance.Between(2, 4)))
            {
                shine.Transform.LocalScale = new(Timing.Arc(share));
                yield return Wait.Frame;
            }
        }
    }
}
