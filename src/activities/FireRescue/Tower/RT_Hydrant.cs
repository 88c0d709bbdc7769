namespace Mobbi.FireRescue;

/// <summary>Hydrant in the rescue training. Emits soap bubbles when tapped or when the rescuer runs past.</summary>
sealed class RT_Hydrant : Component, ITriggerEnter
{
    const int BubblesPerBurst = 6;

    // Minimum time between two bursts of soap bubbles from the hydrant, in seconds.
    const float CooldownSeconds = 2;

    public GameObjectParticleBurstEmitter bubblesRight = null!;
    public GameObjectParticleBurstEmitter bubblesLeft = null!;

    MobbiTouchInput touchInput = null!;
    bool canEmit = true;

    enum BubbleSide { Left, Right }

    public void Bubble() => Emit(GameRandom.NextValue <= .5f ? BubbleSide.Left : BubbleSide.Right);

    void ITriggerEnter.OnTriggerEnter(Collider other)
    {
        if (other.GetInParents<RT_Rescuer>() is { } rescuer)
            Emit(Transform.Position.X > rescuer.Transform.Position.X ? BubbleSide.Left : BubbleSide.Right);
    }

    protected override void OnCreated()
    {
        touchInput = Object.GetOrAdd<MobbiTouchInput>();
        touchInput.IsDraggable = false;
        touchInput.OnTouchOrLenientTap += HandleTouch;
    }

    // Allows the next burst of soap bubbles. The delay before it was cancelled if the level has been deactivated in the meantime.
    protected override void OnEnabled() => canEmit = true;

    protected override void OnDestroyed() => touchInput.OnTouchOrLenientTap -= HandleTouch;

    void HandleTouch(PointerEvent? pointer, float value, MobbiTouchInputType type)
    {
        if (type == MobbiTouchInputType.Tap) Bubble();
    }

    void Emit(BubbleSide side)
    {
        if (!canEmit) return;
        canEmit = false;
        Sound.RaiseEvent(AudioId.Bubbles, Transform);
        var emitter = side == BubbleSide.Left ? bubblesLeft : bubblesRight;
        emitter.BurstEmit(BubblesPerBurst);
        After(CooldownSeconds, () => canEmit = true);
    }

    static class AudioId
    {
        public const string Bubbles = "bubbles_short";
    }
}
