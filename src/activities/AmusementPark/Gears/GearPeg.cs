namespace Mobbi.AmusementPark;

/// <summary>
/// Peg on the board. When it is tapped, the selected gear moves onto it. Without a selected gear, the peg waits for the next one.
/// </summary>
sealed class GearPeg : Component, IPointerDown
{
    /// <summary>Distance within which there is no other peg, except for those whose gears must mesh, in units.</summary>
    public float gearSize = .55f;

    /// <summary>Positions around the peg at which the gear of another peg meshes with the gear on this one.</summary>
    public List<Transform> pegTransforms = [];

    /// <summary>Ring that is visible while the peg is selected.</summary>
    public SceneObject selectedOptionImage = null!;

    /// <summary>The gear that is on the peg or on its way to it, or null.</summary>
    public SmallGear? ActiveGear { get; private set; }

    static GearsPuzzleController Game => GearsPuzzleController.Instance;

    /// <summary>Sets the gear of the peg. The peg is no longer selected then.</summary>
    public void SetActiveGear(SmallGear? gear)
    {
        ActiveGear = gear;
        if (gear is not null && Game.ActiveTapSnapPeg == this) Game.SetActiveTapSnapPeg(null);
    }

    /// <summary>Sets whether the peg is displayed as selected.</summary>
    public void SetActiveTapOption(bool state)
    {
        selectedOptionImage.IsActive = state;
        if (state) Game.PlayAudio(GearsPuzzleController.AudioID.Brick_Click);
    }

    public bool IsInReach(Vector3 point) =>
        new Vector2(point.X - Transform.Position.X, point.Y - Transform.Position.Y).Length() <= gearSize;

    /// <summary>Returns the positions at which a gear would mesh with the gear on this peg and with no other.</summary>
    public List<Transform> GetAvailablePegTransforms() =>
        pegTransforms.FindAll(target => Game.IsOnBoard(target.Position)
            && !Game.ActivePegs.Exists(peg => peg != this && peg.IsInReach(target.Position)));

    void IPointerDown.OnPointerDown(PointerEvent pointer)
    {
        if (ActiveGear is not null || Game.IsGearsComplete) return;
        SetActiveTapOption(true);
        Game.SetActiveTapSnapPeg(this);
        if (Game.ActiveTapGearUIOption is { IsActive: true } option)
        {
            SetActiveTapOption(false);
            Game.SpawnSmallGear(option.SmallGearPrefab).TapSpawnGear(this, option);
        }
        else if (Game.ActiveTapSmallGear is { } gear)
        {
            SetActiveTapOption(false);
            gear.TapMoveGear(this);
        }
    }
}
