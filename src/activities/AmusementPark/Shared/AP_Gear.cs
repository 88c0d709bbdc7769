namespace Mobbi.AmusementPark;

/// <summary>Gear that the player can turn, and that drives the gears it meshes with. Gears with fewer teeth turn faster.</summary>
sealed class AP_Gear : RotatingTouchable
{
    public int teeth = 6;

    /// <summary>Gears that mesh with this one.</summary>
    public List<AP_Gear> connected = [];

    bool hasStoppedRotating;
    bool isDragged;
    bool isTurning;

    /// <summary>Rotates this gear when a meshing gear drives it. Has no effect while the player is turning this gear.</summary>
    /// <param name="degrees">Rotation of the driver with the opposite sign, in degrees. The gear ratio is applied to it.</param>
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
