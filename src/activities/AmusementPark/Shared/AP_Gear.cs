namespace Mobbi.AmusementPark;

/// <summary>Gear that the player turns. It turns the gears that mesh with it, faster if they have fewer teeth.</summary>
sealed class AP_Gear : RotatingTouchable
{
    public int teeth = 6;

    /// <summary>Gears that mesh with this one.</summary>
    public List<AP_Gear> connected = [];

    bool hasStoppedRotating;
    bool isDragged;
    bool isTurning;

    /// <summary>Turns this gear together with a gear that meshes with it. Has no effect while the player turns this gear.</summary>
    /// <param name="degrees">Angle by which the other gear has turned, with the opposite sign.</param>
    public void RotateBy(float degrees, AP_Gear driver)
    {
        if (isDragged || IsRotatingFreely || isTurning) return;
        Rotate(degrees * driver.teeth / teeth);
    }

    public override void Rotate(float degrees)
    {
        // Gears that mesh are connected in both directions. The flag prevents that they turn each other endlessly.
        isTurning = true;
        hasStoppedRotating = false;
        foreach (var gear in connected) gear.RotateBy(-degrees, this);
        base.Rotate(degrees);
        isTurning = false;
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
        isDragged = true;
        StopRotating();
        base.HandleDragBegin(eventData);
    }

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        base.HandleDragEnd(eventData);
        isDragged = false;
    }

    protected override void HandleTap()
    {
        StopRotating();
        base.HandleTap();
    }
}
