namespace Mobbi.AmusementPark;

/// <summary>Gear that the player turns, and that turns the gears with which it meshes. Gears with fewer teeth turn faster.</summary>
sealed class AP_Gear : RotatingTouchable
{
    public int teeth = 6;

    /// <summary>Gears that mesh with this one.</summary>
    public List<AP_Gear> connected = [];

    bool hasStoppedRotating;
    bool isDragged;
    bool isTurning;

    /// <summary>Turns this gear together with a meshing gear. Has no effect while the player is turning this gear.</summary>
    /// <param name="degrees">Rotation of the other gear with the opposite sign, in degrees.</param>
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
