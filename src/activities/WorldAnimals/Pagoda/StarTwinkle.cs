namespace Mobbi.WorldAnimals;

/// <summary>A star that grows, shrinks and turns by itself. A tap lets it whirl.</summary>
public sealed class StarTwinkle : Component, IPointerClick
{
    /// <summary>No star is smaller or larger than this.⧉2</summary>
    const float MinSize = 1;
    const float MaxSize = 3;

    /// <summary>How much faster a whirl calms down.</summary>
    const float WhirlDrag = 3.5f;

    double timeStartedLerping;
    float startScale;
    float newScale;
    float side;
    float scaleSpeedChange;
    float spinSpeed;
    float spinTime;
    (float Min, float Max) bounds;
    (float Min, float Max) groupBounds;
    bool starClicked;

    public StarController StarControllerRef = null!;
    public SoundSource aSource = null!;

    /// <summary>Two.</summary>
    public SoundClip[] aClip = [];

    public float maxSpinTime = 10;

    /// <summary>Seconds in which it changes its size.</summary>
    public float scaleSpeed = 4.5f;

    /// <summary>The largest step of its size, by itself and in a whirl.⧉2</summary>
    public float scaleAmount = .6f;
    public float scaleGroupAmount = .9f;

    bool IsWhirling => StarControllerRef.GroupSpin || starClicked;

    float Size => Transform.LocalScale.X;

    public void SetUpScaleChange()
    {
        spinSpeed = Chance.Range(1, 1.5f);
        ChangeScale(scaleAmount, bounds);
    }

    public void SetUpGroupScaleChange()
    {
        scaleSpeedChange = 0;
        spinTime = maxSpinTime;
        spinSpeed = maxSpinTime * Chance.Range(2.5f, 4);
        ChangeScale(scaleGroupAmount, groupBounds);
    }

    protected override void OnStarted()
    {
        bounds = Around(scaleAmount);
        groupBounds = Around(scaleGroupAmount);
        side = Chance.Value < .5f ? -1 : 1;
        SetUpScaleChange();

        (float, float) Around(float step) => (MathF.Max(MinSize, Size - step), MathF.Min(MaxSize, Size + step));
    }

    protected override void OnUpdate()
    {
        float passed = (float)(Time.Now - timeStartedLerping);
        if (!IsWhirling) Twinkle(passed / scaleSpeed, side, 1, scaleAmount, bounds);
        else
        {
            if (scaleSpeedChange < scaleSpeed) scaleSpeedChange += Time.Delta;
            Twinkle(passed / (scaleSpeedChange + .5f), -1, WhirlDrag, scaleGroupAmount, groupBounds);
        }
    }

    void IPointerClick.OnPointerClick(PointerEvent pointer)
    {
        if (StarControllerRef.GroupSpin) return;
        StarControllerRef.HandleTap(this);
        starClicked = true;
        SetUpGroupScaleChange();
        // The last one of all is answered by the fanfare.
        if (StarControllerRef.IsComplete) return;
        aSource.Volume = .6f;
        aSource.PlayOneShot(aClip[StarControllerRef.NextClip()]);
    }

    void Twinkle(float progress, float side, float drag, float step, (float Min, float Max) within)
    {
        Transform.LocalScale = new(Blend.Lerp(startScale, newScale, progress));
        Transform.Rotate(z: side * spinTime * spinSpeed * Time.Delta);
        if (spinTime > 1) spinTime -= drag * Time.Delta;
        else if (starClicked)
        {
            starClicked = false;
            SetUpScaleChange();
        }
        if (newScale <= startScale ? Size <= newScale : Size >= newScale) ChangeScale(step, within);
    }

    void ChangeScale(float amount, (float Min, float Max) within)
    {
        if (!IsWhirling)
        {
            spinTime = Chance.Range(maxSpinTime / 2.5f, maxSpinTime);
            side = -side;
        }
        timeStartedLerping = Time.Now;
        float step = Chance.Range(amount / 3, amount) * (Chance.Value < .5f ? -1 : 1);
        startScale = Size;
        newScale = startScale + step;
        if (newScale < within.Min || newScale > within.Max) newScale = startScale - step;
        // After a whirl it may be too large for either, and would grow for ever.
        newScale = Math.Clamp(newScale, within.Min, within.Max);
    }
}
