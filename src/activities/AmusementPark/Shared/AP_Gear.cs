namespace Mobbi.AmusementPark;

/// <summary>A gear that a finger turns, and that turns those which it meshes with, the faster the fewer teeth they have.</summary>
sealed class AP_Gear : RotatingTouchable
{
    public int teeth = 6;

    public List<AP_Gear> connected = [];

    AP_Gear? drivenBy;
    bool hasStoppedRotating;
    bool isMaster;
    bool isTurning;

    /// <summary>A finger wins over all that turns it.</summary>
    public void RotateBy(float degrees, AP_Gear driver)
    {
        if (isMaster || IsRotatingFreely || isTurning || drivenBy is not null) return;
        drivenBy = driver;
        Rotate(degrees * driver.teeth / teeth);
    }

    public override void Rotate(float degrees)
    {
        // Gears that name each other turn once all the same.
        isTurning = true;
        hasStoppedRotating = false;
        foreach (var gear in connected) gear.RotateBy(-degrees, this);
        base.Rotate(degrees);
        isTurning = false;
        drivenBy = null;
    }

    public void StopRotating()
    {
        if (hasStoppedRotating) return;
        hasStoppedRotating = true;
        IsRotatingFreely = false;
        foreach (var gear in connected) gear.StopRotating();
    }

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        isMaster = true;
        StopRotating();
        base.HandleDragBegin(eventData);
    }

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        base.HandleDragEnd(eventData);
        isMaster = false;
    }

    protected override void HandleTap()
    {
        StopRotating();
        base.HandleTap();
    }
}
