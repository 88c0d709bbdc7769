using AudioId = Mobbi.AirplaneAdventures.LoadsOfLuggageController.AudioId;

namespace Mobbi.AirplaneAdventures;

/// <summary>
/// Truck that pulls the luggage carts. It arrives at the start of each level and leaves at the end, but never without its driver.
/// </summary>
public sealed class LuggageTruck : LuggageCart, IPointerClick
{
    const float truckScreenEdgeOffset = 5;
    const float reCenterDelay = 1.5f;

    public CartDriver cartDriver = null!;

    /// <summary>X coordinate at which the truck stops in a level, indexed by the number of carts minus one.</summary>
    public float[] centerPoints = [];

    Coroutine? drive;
    Coroutine? recentring;
    float lastX;
    bool hasDriver;

    public bool IsDriving { get; private set; }

    Vector3 RestPosition => Transform.Position with { X = centerPoints[game.CartCount - 1] };

    public override void InitializeCart(LoadsOfLuggageController.ColorChoice colour)
    {
        base.InitializeCart(colour);
        hasDriver = true;
        Transform.Position = game.MainCam.GetRightEdge(Transform.Position, distance: truckScreenEdgeOffset);
    }

    public void CallLuggageTruckDriveOnPosition(float duration)
    {
        Restart(ref drive, DriveToPosition(RestPosition, duration));
        game.PlayAudio(AudioId.Luggage_Cart_Reverse_Beep);
        CallAfter(1.4f, cartDriver.DriveOnWave);
    }

    public void CallLuggageTruckDriveOffPosition()
    {
        const float Seconds = 2.5f;
        game.PlayAudio(AudioId.Luggage_Cart_Honks);
        var outside = game.MainCam.GetLeftEdge(Transform.Position, distance: (game.CartCount + 2) * cartDistance);
        Restart(ref drive, DriveToPosition(outside, Seconds));
        CallAfter(Seconds, game.InitializeLevel);
    }

    IEnumerator<Wait> DriveToPosition(Vector3 target, float duration)
    {
        var start = Transform.Position;
        isMagnetizeDragging = false;
        game.SetActiveLuggageCart(this);
        IsDriving = true;
        yield return Over(duration, t => Transform.Position = Vector3.Lerp(start, target, t),
            asLongAs: () => hasDriver && !IsDragging && game.ActiveLuggageCart == this);
        IsDriving = false;
    }

    public void SetHasDriver(bool isSeated)
    {
        hasDriver = isSeated;
        if (!isSeated) return;
        // The truck has stopped halfway because its driver was missing, and now has to continue.
        bool isHalfway = game.ActiveLuggageCart == this && !IsDragging && Transform.Position != RestPosition;
        if (isHalfway) game.EndAllCartMagnetizeDrag();
    }

    public override void EndMagnetizeDrag()
    {
        base.EndMagnetizeDrag();
        cartDriver.EndCartDragging();
        Restart(ref recentring, ReCenterLuggageTruckDelay());
    }

    IEnumerator<Wait> ReCenterLuggageTruckDelay()
    {
        yield return Wait.Seconds(reCenterDelay);
        // If a drag has started in the meantime, this coroutine runs again when the drag ends.
        if (!game.IsLevelComplete && game.ActiveLuggageCart is null)
            CallLuggageTruckDriveOnPosition(MathF.Min(Vector3.Distance(Transform.Position, RestPosition), 2) * .5f);
    }

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        DizzyDetector();
    }

    void DizzyDetector()
    {
        float distance = Transform.Position.X - lastX;
        if ((IsDragging || isMagnetizeDragging) && MathF.Abs(distance) > .05f) cartDriver.DizzyCalculator(distance);
        lastX = Transform.Position.X;
    }

    public override void OnPointerUp(PointerEvent pointer) => cartDriver.EndCartDragging();

    public void OnPointerClick(PointerEvent pointer) => game.PlayAudio(AudioId.Luggage_Cart_Honks);
}
