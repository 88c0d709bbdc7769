namespace Mobbi;

/// <summary>Soap bubble that grows, rises and wobbles, and pops when touched or at its maximum height.</summary>
public class PoppableBubble : Component, IPointerDown
{
    static readonly int wobbleAnimId = Animator.Hash("wobbleSpeed");
    static readonly int popId = Animator.Hash("Pop");
    static readonly int wobbleStateId = Animator.Hash("Bubble_Wobble");

    /// <summary>Visible part of the bubble, hidden when it pops.</summary>
    public SceneObject? bubbleDisplay;

    /// <summary>Particle effect for the popping bubble. The bubble is destroyed at the end of the effect.</summary>
    public ParticleSystem? popParticles;

    /// <summary>Animator of the bubble, with the state "Bubble_Wobble", the parameter "wobbleSpeed" and the trigger "Pop".</summary>
    public Animator? anim;

    public Collider? tapCollider;

    /// <summary>Maximum random offset of the bubble's start position to the left or right, in local units.</summary>
    public float emissionRange = .5f;

    public FloatRange wobbleSpeed = (.5f, 2);

    /// <summary>Minimum and maximum time that the bubble takes to grow to its full size, in seconds.</summary>
    public FloatRange scaleUpDuration = (.5f, 1);

    /// <summary>Minimum and maximum scale of the fully grown bubble.</summary>
    public FloatRange finalScaleMultiplier = (.075f, .15f);

    /// <summary>Minimum and maximum time that the bubble rises before it pops, in seconds.</summary>
    public FloatRange floatUpDuration = (4, 6);

    /// <summary>Minimum and maximum height that the bubble rises before it pops, in local units.</summary>
    public FloatRange floatUpDistance = (1.5f, 3.5f);

    Coroutine? scaleRoutine;
    Coroutine? floatRoutine;

    // The scale is 0 at first, because a frame can pass before the bubble starts to grow.
    protected override void OnCreated() => Transform.LocalScale = default;

    protected override void OnStarted()
    {
        Transform.LocalPosition = new(GameRandom.Range(-emissionRange, emissionRange), 0, 0);
        anim.AliveOrNull()?.SetFloat(wobbleAnimId, wobbleSpeed.PickRandom());
        Grow();
        Float();
        // The animation starts at a random point, so that several bubbles do not wobble in sync.
        anim.AliveOrNull()?.Play(wobbleStateId, GameRandom.NextValue);
    }

    void Grow()
    {
        float seconds = scaleUpDuration.PickRandom();
        float scale = finalScaleMultiplier.PickRandom();
        Over(ref scaleRoutine, seconds, progress => Transform.LocalScale = new(scale * progress));
    }

    void Float()
    {
        float distance = floatUpDistance.PickRandom();
        float seconds = floatUpDuration.PickRandom();
        Vector3 start = Transform.LocalPosition;
        Vector3 end = start.Add(y: distance);
        Over(ref floatRoutine, seconds,
            progress => Transform.LocalPosition = Vector3.Lerp(start, end, Easing.Quadratic.Out(progress)), onComplete: Pop);
    }

    public virtual void OnPointerDown(PointerEvent pointer) => Pop();

    public void Pop()
    {
        anim.AliveOrNull()?.SetTrigger(popId);
        tapCollider.AliveOrNull()?.IsEnabled = false;
        scaleRoutine?.Stop();
        floatRoutine?.Stop();
        bubbleDisplay.AliveOrNull()?.IsActive = false;
        popParticles.AliveOrNull()?.Object.IsActive = true;
        HandlePop();
        After(popParticles.AliveOrNull()?.Duration ?? 0, Object.Destroy);
    }

    /// <summary>Called when the bubble pops. Has no effect by default.</summary>
    protected virtual void HandlePop() { }
}
