namespace Mobbi.Cars;

/// <summary>Slides open under a finger, lets bubbles out, and shuts again.</summary>
public sealed class CarWashDrawer : Component, IPointerClick
{
    /// <summary>Its local z.⧉2</summary>
    public const float Shut = -.42f;
    public const float Open = -1;

    const float MoveSeconds = .3f;

    public Transform drawer = null!;
    public GameObjectParticleBurstEmitter bubbleEmitter = null!;

    bool isAnimating;

    public void OnPointerClick(PointerEvent pointer)
    {
        if (isAnimating) return;
        isAnimating = true;
        Sound.Fire(CarWashController.AudioId.Success, Transform);
        Run(OpenAndShut());
    }

    IEnumerator<Wait> OpenAndShut()
    {
        yield return Wait.For(drawer.MoveLocalTo(MoveSeconds, z: Open));
        bubbleEmitter.BurstEmit(15);
        yield return Wait.Seconds(1.5f);
        isAnimating = false;
        drawer.MoveLocalTo(MoveSeconds, z: Shut);
    }
}
