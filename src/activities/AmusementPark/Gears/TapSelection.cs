namespace Mobbi.AmusementPark;

/// <summary>
/// Peg and gears that the player has selected by tapping in the gear puzzle. A second tap on the same peg or gear deselects it.
/// </summary>
sealed class TapSelection
{
    public GearPeg? Peg { get; private set; }

    /// <summary>Slot of the tray whose gear is selected, or null.</summary>
    public GearUIOption? TraySlot { get; private set; }

    /// <summary>Selected gear on the board, or null.</summary>
    public SmallGear? BoardGear { get; private set; }

    public void TogglePeg(GearPeg? peg)
    {
        Peg?.SetActiveTapOption(false);
        Peg = Peg == peg ? null : peg;
    }

    public void ToggleTraySlot(GearUIOption? slot)
    {
        TraySlot?.SetActiveTapOption(false);
        TraySlot = TraySlot == slot ? null : slot;
    }

    public void ToggleBoardGear(SmallGear? gear)
    {
        BoardGear?.SetSelectedGear(false);
        BoardGear = BoardGear == gear ? null : gear;
    }

    /// <summary>Deselects everything.</summary>
    public void Clear()
    {
        TogglePeg(null);
        ToggleTraySlot(null);
        ToggleBoardGear(null);
    }

    /// <summary>Ends the selection without changing the selected objects. Called when they are destroyed.</summary>
    public void ClearWithoutUnhighlighting()
    {
        Peg = null;
        TraySlot = null;
        BoardGear = null;
    }
}
