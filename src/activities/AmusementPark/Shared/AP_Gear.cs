namespace Mobbi.AmusementPark;

/// <summary>Gear that the player turns, and that drives the gears it meshes with. Gears with fewer teeth turn faster.</summary>
sealed class AP_Gear : RotatingTouchable
{
    public int teeth = 6;

    /// <summary>Gears that mesh with this one.</summary>
    public List<AP_Gear> connected = [];

    bool hasStoppedRotating;
    bool isDragged;
    bool isTurning;

    /// <summary>Turns this gear when a meshing gear drives it. Has no effect while the player is turning this gear.</summary>
    /// <param name="degrees">Angle by which this gear turns: the driver's rotation with the opposite sign.</param>
    public void RotateBy(float degrees, AP_Gear driver)
    {
        if (isDragged || IsRotatingFreely || isTurning) return;
        Rotate(degrees * driver.teeth / teeth);
    }

    public override void Rotate(float degrees)
    {
        // Meshing gears are connected in both directions. This flag prevents them from turning each other endlessly.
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

    protected override void HandleDragBegin(PointerEvent pointer)
    {
        isDragged = true;
        StopRotating();
        base.HandleDragBegin(pointer);
    }

    protected override void HandleDragEnd(PointerEvent pointer)
    {
        base.HandleDragEnd(pointer);
        isDragged = false;
    }

    protected override void HandleTap()
    {
        StopRotating();
        base.HandleTap();
    }
}
