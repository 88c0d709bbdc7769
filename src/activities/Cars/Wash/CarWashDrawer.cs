namespace Mobbi.Cars;

/// <summary>Drawer in the car wash. When tapped, it opens, releases soap bubbles and closes again.</summary>
public sealed class CarWashDrawer : Component, IPointerClick
{
    /// <summary>Local z coordinate of the closed drawer.</summary>
    public const float Shut = -.42f;

    /// <summary>Local z coordinate of the open drawer.</summary>
    public const float Open = -1;

    const float MoveSeconds = .3f;

    public Transform drawer = null!;
    public GameObjectParticleBurstEmitter bubbleEmitter = null!;

    bool isAnimating;

    public void OnPointerClick(PointerEvent pointer)
    {
        if (isAnimating) return;
        isAnimating = true;
        Sound.RaiseEvent(CarWashController.AudioId.Success, Transform);
        RunCoroutine(OpenAndShut());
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
