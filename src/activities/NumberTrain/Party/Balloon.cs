namespace Mobbi.NumberTrain;

/// <summary>
/// A balloon that stands at its place, and is followed there by the next one as soon as it is taken. Pressed it shrinks; let go anywhere
/// but in a hand it flies away.
/// </summary>
public sealed class Balloon : CelebrationProp
{
    /// <summary>At this height it is out of the world.</summary>
    const float Sky = 20;

    /// <summary>Units a second gained each second.</summary>
    public float acceleration = 1;

    /// <summary>What shrinks when it is pressed; the string does not.</summary>
    public Collider topPartCollider = null!;

    public RiggedModelRenderer look = null!;

    public Colour[] colors = [];

    public SoundClip inflateClip = null!;

    public SoundSource aSource = null!;

    public Animator animator = null!;

    Coroutine? filling;
    Coroutine? flying;
    float fill = 1;

    /// <summary>It stands at its place.</summary>
    public bool IsRespawning { get; set; } = true;

    public void SetColor(int colorIndex) => look.Colours.Fill(colors[colorIndex % colors.Length]);

    public void SetFill(float progress)
    {
        fill = progress;
        animator.SetFloat("FillAmount", progress);
    }

    public void Inflate() => Restart(ref filling, InflateOn());

    public bool HitTopPartOfBalloon(PointerEvent pointer) => pointer.Target == topPartCollider.Object;

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        flying?.Stop();
        if (!HitTopPartOfBalloon(pointer)) return;
        Sound.Restart("balloon_squeak", Transform);
        Restart(ref filling, DeflateOn());
    }

    public override void OnDragBegin(PointerEvent pointer)
    {
        if (pointer != touchEventData) return;
        filling?.Stop();
        if (!IsRespawning) return;
        var next = CelebrationStation.Instance.balloonPrefab.Copy(at: InitPosition, isActive: true).Require<Balloon>();
        next.SetFill(0);
        next.Inflate();
        IsRespawning = false;
    }

    public override void OnPointerUp(PointerEvent pointer)
    {
        if (pointer != touchEventData) return;
        base.OnPointerUp(pointer);
        Inflate();
        if (!pointer.IsDragging && Transform.Parent is null && !IsRespawning) Restart(ref flying, FloatAway());
    }

    /// <summary>Nobody has it any more: up it goes.</summary>
    public override void SnapBack()
    {
        PreviousHolder = null;
        Transform.Parent = null;
        IsRespawning = false;
        Restart(ref flying, FloatAway());
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        SetColor(Chance.Range(0, colors.Length));
        Run(SwayInWind());
    }

    IEnumerator<Wait> SwayInWind()
    {
        float bend = .5f;
        for (int side = -1; ; side = -side)
        {
            float from = bend;
            float to = .5f + side * Chance.Range(.1f, .5f);
            yield return Over(4 * MathF.Abs(to - from),
                progress => animator.SetFloat("BendAmount", bend = Blend.Lerp(from, to, Easing.Quadratic.InOut(progress))));
            yield return Wait.Frame;
        }
    }

    IEnumerator<Wait> DeflateOn()
    {
        while (fill > 0)
        {
            SetFill(MathF.Max(fill - .5f * Time.Delta, 0));
            yield return Wait.Frame;
        }
    }

    IEnumerator<Wait> InflateOn()
    {
        if (fill < .5f) aSource.PlayOneShot(inflateClip);
        while (fill < 1)
        {
            SetFill(MathF.Min(fill + Time.Delta, 1));
            yield return Wait.Frame;
        }
    }

    IEnumerator<Wait> FloatAway()
    {
        Transform.Rotation = Angle.Euler(0, Transform.Angles.Y, 0);
        for (float speed = 0; Transform.Position.Y < Sky; speed += acceleration * Time.Delta)
        {
            Transform.Position = Transform.Position.Add(y: speed * Time.Delta);
            yield return Wait.Frame;
        }
        Object.Destroy();
    }
}
