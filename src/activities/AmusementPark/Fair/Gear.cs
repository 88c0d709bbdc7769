namespace Mobbi.AmusementPark;

/// <summary>Gear-shaped ride that the player can spin. It turns connected gears in the opposite direction.</summary>
sealed class Gear : Spinner
{
    /// <summary>Number of teeth. Must be at least 1.</summary>
    public int teeth = 2;

    public List<Gear> connected = [];

    Gear? drivenBy;

    /// <summary>Whether this is the driving gear, which is turned by the player and not by other gears.</summary>
    bool isDriver;

    bool isTurning;

    float DegreesPerTooth => 360f / teeth;

    /// <summary>Makes this the driving gear for all connected gears. Called when the player presses the gear.</summary>
    public override void OnPointerDown(PointerEvent pointer)
    {
        foreach (var gear in connected)
        {
            gear.isDriver = false;
            if (gear.SpinVelocity != 0) gear.Stop();
        }
        isDriver = true;
        base.OnPointerDown(pointer);
    }

    /// <summary>Turns the gear together with all connected gears.</summary>
    /// <returns>False if a connected gear is blocked, which also blocks this gear.</returns>
    public override bool Turn(float degrees)
    {
        // This flag ensures that each of the connected gears turns only once.
        isTurning = true;
        bool canTurn = true;
        foreach (var gear in connected) canTurn &= gear.TurnBy(-gear.DegreesPerTooth * degrees / DegreesPerTooth, this);
        if (canTurn) base.Turn(degrees);
        isTurning = false;
        return canTurn;
    }

    bool TurnBy(float degrees, Gear driver)
    {
        if (isDriver || isTurning) return true;
        if (drivenBy is not null) return drivenBy == driver;
        drivenBy = driver;
        bool canTurn = Turn(degrees);
        drivenBy = null;
        return canTurn;
    }
}
