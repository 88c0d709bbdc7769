namespace Mobbi.SpaceExplorers;

/// <summary>Cart that brings three cargo items to the shuttle, and drives away once they are all loaded.</summary>
public sealed class BO_Cart : Component
{
    /// <summary>Time for the cart to drive on-screen or off-screen, in seconds.</summary>
    const float DriveTime = 3;

    public BO_SceneController game = null!;
    public BO_CartDriver cartDriver = null!;
    public BO_CartFlag flag = null!;
    public DraggableItem draggable = null!;

    /// <summary>Cargo items for each slot on the cart. Each time the cart arrives, one random item per slot is visible.</summary>
    public BO_Cargo[][] cargoItems = [];

    Vector3 displayPosition;
    Tweener? drive;

    /// <summary>Whether the cart is parked in front of the shuttle, ready to be unloaded.</summary>
    public bool IsUnloading => draggable.CanDrag;

    IEnumerable<BO_Cargo> Items => cargoItems.SelectMany(static slot => slot);

    protected override void OnCreated()
    {
        displayPosition = Transform.Position;
        draggable.followsPointer = false;
        draggable.OnTap += _ => HandleTap();
        draggable.OnDragUpdate += (position, _, _) =>
        {
            drive?.Kill();
            Transform.Position = displayPosition with { X = Camera.GetCameraOf(this).ClampToView(position, margin: 1).X };
        };
        draggable.OnDragEnd += _ => HandleDragEnd();
    }

    /// <summary>Hides the cart and resets its cargo items.</summary>
    public void SetUp()
    {
        drive?.Kill();
        draggable.CancelDrag();
        // An item that is being loaded must release the peg of the shuttle.
        foreach (var item in Items) item.ResetItem();
        SetDraggable(false);
        StopEngineSound();
        Object.IsActive = false;
    }

    void StopEngineSound() => Sound.RaiseEvent("Cart_Engine_Loop_Stop", Transform);

    public void DriveIn()
    {
        const float CheerDelay = .8f;
        game.ResetTimeout();
        Transform.Position = Camera.GetCameraOf(this).GetRightEdge(displayPosition, distance: 2);
        foreach (var slot in cargoItems) GameRandom.Pick(slot).Object.IsActive = true;
        flag.ResetFlag();
        Object.IsActive = true;
        SetDraggable(false);
        Sound.RaiseEvent("Cart_Drive_In", Transform);
        Sound.RaiseEvent("Cart_Engine_Loop_Play", Transform);
        After(CheerDelay, cartDriver.Cheer);
        drive = DriveTo(displayPosition).WhenDone(HandleArrived);
    }

    Tweener DriveTo(Vector3 position) => Transform.MoveTo(position, DriveTime).While(() => game.IsActiveScene);

    void HandleArrived()
    {
        const float HornSeconds = .5f;
        Sound.RaiseEvent("Cart_Horn", Transform);
        After(HornSeconds, BeginUnloading);
    }

    void BeginUnloading()
    {
        // The player may have loaded all items while the cart was driving in.
        if (game.IsPropsLoaded) return;
        SetDraggable(true);
        Prompt();
        game.ResetTimeout();
    }

    void Prompt()
    {
        Sound.RaiseEvent("Mobbi_Prompt", Transform);
        foreach (var item in Items)
            if (item.Object.IsActive) item.Signal();
    }

    public void DriveOut()
    {
        const float CheerDelay = .6f;
        game.ResetTimeout();
        Sound.RaiseEvent("Cart_Horn", Transform);
        Sound.RaiseEvent("Cart_Drive_Out", Transform);
        After(CheerDelay, cartDriver.Cheer);
        SetDraggable(false);
        draggable.CancelDrag();
        drive?.Kill();
        var exitPosition = Camera.GetCameraOf(this).GetLeftEdge(displayPosition, distance: 11);
        drive = DriveTo(exitPosition).WithEase(Ease.InQuad).WhenDone(StopEngineSound);
    }

    /// <summary>Makes the cargo items hop and the driver wave, to prompt an idle player to load the shuttle.</summary>
    public void HandleTimeOut()
    {
        Prompt();
        cartDriver.SittingWave();
    }

    public void ClearItemSnapPegs()
    {
        foreach (var item in Items) item.ClearSnapPegs();
    }

    void HandleTap()
    {
        if (GameRandom.NextValue > .5f) cartDriver.Dizzy();
        else cartDriver.Cheer();
    }

    /// <summary>Makes the cart roll back to its parking position after a drag.</summary>
    void HandleDragEnd()
    {
        const float SecondsPerUnit = .25f;
        if (!draggable.CanDrag) return;
        float distance = MathF.Abs(Transform.Position.X - displayPosition.X);
        drive = Transform.MoveTo(displayPosition, distance * SecondsPerUnit).While(() => game.IsActiveScene);
    }

    void SetDraggable(bool isEnabled)
    {
        draggable.CanDrag = isEnabled;
        foreach (var item in Items) item.draggable.CanDrag = isEnabled && item.IsWaiting;
    }
}
