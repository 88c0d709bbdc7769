namespace Mobbi;

/// <summary>A bubble that grows, floats up and wobbles. It pops when it is touched, or by itself at the top.</summary>
public class PoppableBubble : Component, IPointerDown
{
    static readonly int wobbleAnimId = Animator.Hash("wobbleSpeed"), popId = Animator.Hash("Pop"),
        wobbleStateId = Animator.Hash("Bubble_Wobble");

    /// <summary>What is seen of it until it pops.</summary>
    public SceneObject? bubbleDisplay;

    /// <summary>Switched on when it pops. The bubble goes when they have played once.</summary>
    public ParticleSystem? popParticles;

    /// <summary>Has a state "Bubble_Wobble", whose speed is "wobbleSpeed", and answers to "Pop".</summary>
    public Animator? anim;

    public Collider? tapCollider;

    /// <summary>How far to either side it may begin.</summary>
    public float emissionRange = .5f;

    public FloatRange wobbleSpeed = (.5f, 2);

    /// <summary>Seconds.</summary>
    public FloatRange scaleUpDuration = (.5f, 1);

    /// <summary>The size that it grows to.</summary>
    public FloatRange finalScaleMultiplier = (.075f, .15f);

    /// <summary>Seconds.</summary>
    public FloatRange floatUpDuration = (4, 6);

    /// <summary>Units.</summary>
    public FloatRange floatUpDistance = (1.5f, 3.5f);

    Coroutine? scaling, floating;

    public virtual void OnPointerDown(PointerEvent eventData) => Pop();

    public void Pop()
    {
        anim.OrNull()?.SetTrigger(popId);
        tapCollider.OrNull()?.IsEnabled = false;
        scaling?.Stop();
        floating?.Stop();
        bubbleDisplay.OrNull()?.IsActive = false;
        popParticles.OrNull()?.Object.IsActive = true;
        HandlePop();
        After(popParticles.OrNull()?.Duration ?? 0, Object.Destroy);
    }

    /// <summary>It has popped, under a finger or by itself.</summary>
    protected virtual void HandlePop() { }

    // It may be seen for a frame before it starts.
    protected override void OnCreated() => Transform.LocalScale = default;

    protected override void OnStarted()
    {
        Transform.LocalPosition = new(Chance.Between(-emissionRange, emissionRange), 0, 0);
        anim.OrNull()?.SetFloat(wobbleAnimId, Any(wobbleSpeed));
        Grow();
        Float();
        // Each at its own moment, so that they do not wobble in step.
        anim.OrNull()?.Play(wobbleStateId, Chance.Value);
    }

    static float Any(FloatRange range) => Chance.Between(range.From, range.To);

    void Grow()
    {
        float seconds = Any(scaleUpDuration), size = Any(finalScaleMultiplier);
        Over(ref scaling, seconds, share => Transform.LocalScale = new(size * share));
    }

    void Float()
    {
        float distance = Any(floatUpDistance), seconds = Any(floatUpDuration);
        Vector3 from = Transform.LocalPosition, to = from.Add(y: distance);
        Over(ref floating, seconds, share => Transform.LocalPosition = Vector3.Lerp(from, to, Easing.Quadratic.Out(share)), done: Pop);
    }
}
