namespace Mobbi.AmusementPark;

/// <summary>Spinning ride with teeth, which turns connected gears in the opposite direction.</summary>
sealed class Gear : Spinner
{
    public int teeth = 2;

    public List<Gear> connected = [];

    Gear? drivenBy;

    /// <summary>Whether the player turns this gear, so that no other gear does.</summary>
    bool master;

    bool isTurning;

    float ToothDegrees => teeth == 0 ? 0 : 360 / teeth;

    /// <summary>Makes this gear the one that drives the others.</summary>
    public override void OnPointerDown(PointerEvent pointer)
    {
        foreach (var gear in connected)
        {
            gear.master = false;
            if (gear.SpinVelocity != 0) gear.Stop();
        }
        master = true;
        base.OnPointerDown(pointer);
    }

    /// <summary>Turns the gear and all connected ones.</summary>
    /// <returns>False if a connected gear is blocked. Then this gear does not turn either.</returns>
    public override bool Turn(float degrees)
    {
        // Gears that are connected to each other turn only once.
        isTurning = true;
        bool turns = true;
        foreach (var gear in connected) turns &= gear.TurnBy(-gear.ToothDegrees * degrees / ToothDegrees, this);
        if (turns) base.Turn(degrees);
        isTurning = false;
        drivenBy = null;
        return turns;
    }

    bool TurnBy(float degrees, Gear driver)
    {
        if (master || isTurning) return true;
        if (drivenBy is not null) return drivenBy == driver;
        drivenBy = driver;
        return Turn(degrees);
    }
}
