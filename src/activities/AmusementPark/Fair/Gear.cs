namespace Mobbi.AmusementPark;

/// <summary>A ride with teeth: it turns the gears that it meshes with, tooth by tooth and the other way round.</summary>
sealed class Gear : Spinner
{
    public int teeth = 2;

    public List<Gear> connected = [];

    Gear? drivenBy;
    bool master;
    bool isTurning;

    float ToothDegrees => teeth == 0 ? 0 : 360 / teeth;

    /// <summary>Whoever is held turns the others, and is turned by none.</summary>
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

    /// <returns>False if one of the others does not give way. Then this one stands still too.</returns>
    public override bool Turn(float degrees)
    {
        // Those that name each other turn once all the same.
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
