namespace Mobbi.FireRescue;

/// <summary>Puffs out soap bubbles when it is tapped, and at a rescuer who runs past.</summary>
sealed class RT_Hydrant : Component, ITriggerEnter
{
    const int BubblesPerPuff = 6;

    const float Rest = 2;

    public GameObjectParticleBurstEmitter bubblesRight = null!;
    public GameObjectParticleBurstEmitter bubblesLeft = null!;

    MobbiTouchInput touchInput = null!;
    bool canEmit = true;

    enum BubbleSide { Left, Right }

    public void Bubble() => Emit(Chance.Value <= .5f ? BubbleSide.Left : BubbleSide.Right);

    void ITriggerEnter.OnTriggerEnter(Collider other)
    {
        if (other.GetAbove<RT_Rescuer>() is { } rescuer)
            Emit(Transform.Position.X > rescuer.Transform.Position.X ? BubbleSide.Left : BubbleSide.Right);
    }

    protected override void OnCreated()
    {
        touchInput = Object.GetOrAdd<MobbiTouchInput>();
        touchInput.IsDraggable = false;
        touchInput.OnPlainTouch += HandleTouch;
    }

    // Its rest has ended with the level, which may have been put away meanwhile.
    protected override void OnEnabled() => canEmit = true;

    protected override void OnDestroyed() => touchInput.OnPlainTouch -= HandleTouch;

    void HandleTouch(PointerEvent? pointer, float value, MobbiTouchInputType type)
    {
        if (type == MobbiTouchInputType.Tap) Bubble();
    }

    void Emit(BubbleSide side)
    {
        if (!canEmit) return;
        canEmit = false;
        Sound.Fire(AudioId.Bubbles, Transform);
        (side == BubbleSide.Left ? bubblesLeft : bubblesRight).BurstEmit(BubblesPerPuff);
        After(Rest, () => canEmit = true);
    }

    static class AudioId
    {
        public const string Bubbles = "bubbles_short";
    }
}
