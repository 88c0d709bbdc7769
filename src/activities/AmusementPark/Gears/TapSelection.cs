namespace Mobbi.AmusementPark;

/// <summary>Current tap selection in the gear puzzle: a peg and gears. A second tap on a selected object deselects it.</summary>
sealed class TapSelection
{
    public GearPeg? Peg { get; private set; }

    /// <summary>Tray slot that contains the selected gear, or null.</summary>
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

    /// <summary>
    /// Clears the selection without removing the highlights from the selected objects. Called when these objects are destroyed.
    /// </summary>
    public void ClearWithoutUnhighlighting()
    {
        Peg = null;
        TraySlot = null;
        BoardGear = null;
    }
}
