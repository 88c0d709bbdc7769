using AudioId = Mobbi.AirplaneAdventures.LoadsOfLuggageController.AudioId;

namespace Mobbi.AirplaneAdventures;

/// <summary>Pulls the carts into the picture, back to its middle, and away. It only drives with its driver.</summary>
public sealed class LuggageTruck : LuggageCart, IPointerClick
{
    const float truckScreenEdgeOffset = 5, reCenterDelay = 1.5f;

    public CartDriver cartDriver = null!;

    /// <summary>The x at which it rests with one cart, two carts, and so on.</summary>
    public float[] centerPoints = [];

    Coroutine? drive, comeback;
    float lastX;
    bool hasDriver;

    public bool IsDriving { get; private set; }

    Vector3 Centre => Transform.Position with { X = centerPoints[game.CartCount - 1] };

    public override void InitializeCart(LoadsOfLuggageController.ColorChoice colour)
    {
        base.InitializeCart(colour);
        hasDriver = true;
        Transform.Position = game.MainCam.RightEdge(Transform.Position, beyond: truckScreenEdgeOffset);
    }

    public void SetHasDriver(bool isSeated)
    {
        hasDriver = isSeated;
        // Left without its driver on the way in, it would stay there with carts outside the picture.
        if (isSeated && game.ActiveLuggageCart == this && !IsDragging && Transform.Position != Centre) game.EndAllCartMagnetizeDrag();
    }

    public void CallLuggageTruckDriveOnPosition(float duration)
    {
        Restart(ref drive, DriveToPosition(Centre, duration));
        game.PlayAudio(AudioId.Luggage_Cart_Reverse_Beep);
        CallAfter(1.4f, cartDriver.DriveOnWave);
    }

    public void CallLuggageTruckDriveOffPosition()
    {
        const float Seconds = 2.5f;
        game.PlayAudio(AudioId.Luggage_Cart_Honks);
        var outside = game.MainCam.LeftEdge(Transform.Position, beyond: (game.CartCount + 2) * cartDistance);
        Restart(ref drive, DriveToPosition(outside, Seconds));
        CallAfter(Seconds, game.InitializeLevel);
    }

    public override void EndMagnetizeDrag()
    {
        base.EndMagnetizeDrag();
        cartDriver.EndCartDragging();
        Restart(ref comeback, ReCenterLuggageTruckDelay());
    }

    public override void OnPointerUp(PointerEvent finger) => cartDriver.EndCartDragging();

    public void OnPointerClick(PointerEvent finger) => game.PlayAudio(AudioId.Luggage_Cart_Honks);

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        DizzyDetector();
    }

    void DizzyDetector()
    {
        float way = Transform.Position.X - lastX;
        if ((IsDragging || isMagnetizeDragging) && MathF.Abs(way) > .05f) cartDriver.DizzyCalculator(way);
        lastX = Transform.Position.X;
    }

    IEnumerator<Wait> DriveToPosition(Vector3 goal, float duration)
    {
        var start = Transform.Position;
        isMagnetizeDragging = false;
        game.SetActiveLuggageCart(this);
        IsDriving = true;
        yield return Over(duration, share => Transform.Position = Vector3.Lerp(start, goal, share),
            asLongAs: () => hasDriver && !IsDragging && game.ActiveLuggageCart == this);
        IsDriving = false;
    }

    IEnumerator<Wait> ReCenterLuggageTruckDelay()
    {
        yield return Wait.Seconds(reCenterDelay);
        // A drag that has begun meanwhile asks again when it ends.
        if (!game.IsLevelComplete && game.ActiveLuggageCart is null)
            CallLuggageTruckDriveOnPosition(MathF.Min(Vector3.Distance(Transform.Position, Centre), 2) * .5f);
    }
}
