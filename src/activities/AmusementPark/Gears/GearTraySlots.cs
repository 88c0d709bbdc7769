namespace Mobbi.AmusementPark;

/// <summary>Slots in the gear puzzle's tray, each with a gear for the player to place on the board.</summary>
sealed class GearTraySlots(GearsPuzzleController game)
{
    /// <summary>Distance between neighbouring gears in the tray, in steps of the board's grid.</summary>
    const float Spacing = 2.3f;

    public bool IsEmpty => !OccupiedSlots.Any();

    IEnumerable<GearUIOption> OccupiedSlots =>
        game.gearUIOptions.Where(static slot => slot is { IsActive: true, Object.IsActiveInHierarchy: true });

    /// <summary>Fills the tray with new gears, in a vertically centred column.</summary>
    public void Fill(int gearCount)
    {
        for (int i = 0; i < game.gearUIOptions.Length; i++)
        {
            var slot = game.gearUIOptions[i];
            bool isOccupied = i < gearCount;
            slot.Object.IsActive = isOccupied;
            if (!isOccupied) continue;
            float steps = ((gearCount - 1) / 2f - i) * Spacing;
            slot.Transform.LocalPosition = new(0, steps * GearsPuzzleController.MinMovement.Y * GearsPuzzleController.BoardUnit, 0);
            slot.Reset();
        }
    }

    /// <summary>Wiggles the gears in the tray to prompt an idle player.</summary>
    public void HandleTimeOut()
    {
        foreach (var slot in OccupiedSlots) slot.HandleTimeOut();
    }

    public void ResetTimeOut()
    {
        foreach (var slot in game.gearUIOptions) slot.ResetTimeOut();
    }
}
