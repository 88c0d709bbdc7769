namespace Mobbi.AmusementPark;

/// <summary>Pegs and gears that the player has selected by tapping in the gear puzzle. A second tap deselects them.</summary>
sealed class TapSelection
{
    public GearPeg? Peg { get; private set; }

    /// <summary>Tray slot with the selected gear, or null.</summary>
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

    /// <summary>Deselects the peg and all gears.</summary>
    public void Clear()
    {
        TogglePeg(null);
        ToggleTraySlot(null);
        ToggleBoardGear(null);
    }

    /// <summary>Clears the selection without removing the highlights. Called when the selected objects are destroyed.</summary>
    public void ClearWithoutUnhighlighting()
    {
        Peg = null;
        TraySlot = null;
        BoardGear = null;
    }
}
