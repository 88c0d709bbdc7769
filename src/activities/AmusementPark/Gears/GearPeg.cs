namespace Mobbi.AmusementPark;

/// <summary>
/// Peg for a gear on the board of the gear puzzle. A tap places the selected gear on the peg. If no gear is selected, the tap selects the
/// peg, and the next gear that the player taps goes there.
/// </summary>
sealed class GearPeg : Component, IPointerDown
{
    /// <summary>Minimum distance to other pegs, in units. Does not apply to pegs whose gears mesh with the gear on this peg.</summary>
    public float gearSize = .55f;

    /// <summary>Candidate positions for a neighbouring peg whose gear meshes with the gear on this peg.</summary>
    public List<Transform> pegTransforms = [];

    /// <summary>Ring that marks the peg as selected.</summary>
    public SceneObject selectedOptionImage = null!;

    /// <summary>Gear that is on this peg or on its way to it, or null.</summary>
    public SmallGear? ActiveGear { get; private set; }

    static GearsPuzzleController Game => GearsPuzzleController.Instance;

    /// <summary>Assigns a gear to the peg, or frees the peg if the gear is null. A peg that receives a gear is deselected.</summary>
    public void SetActiveGear(SmallGear? gear)
    {
        ActiveGear = gear;
        if (gear is not null && Game.ActiveTapSnapPeg == this) Game.SetActiveTapSnapPeg(null);
    }

    /// <summary>Shows or hides the ring that marks the peg as selected.</summary>
    public void SetActiveTapOption(bool state) => selectedOptionImage.IsActive = state;

    public bool IsInReach(Vector3 point)
    {
        var offset = new Vector2(point.X - Transform.Position.X, point.Y - Transform.Position.Y);
        return offset.Length() <= gearSize;
    }

    /// <summary>
    /// Returns the free positions for a neighbouring peg whose gear meshes with the gear on this peg, but with no other gear.
    /// </summary>
    public List<Transform> GetAvailablePegTransforms()
    {
        return pegTransforms.FindAll(target => Game.IsOnBoard(target.Position) && !IsNearOtherPeg(target.Position));

        bool IsNearOtherPeg(Vector3 position) => Game.ActivePegs.Exists(peg => peg != this && peg.IsInReach(position));
    }

    void IPointerDown.OnPointerDown(PointerEvent pointer)
    {
        if (ActiveGear is not null || Game.IsGearsComplete) return;
        Game.PlayAudio(GearsPuzzleController.AudioID.Brick_Click);
        Game.SetActiveTapSnapPeg(this);
        if (Game.ActiveTapGearUIOption is { IsActive: true } option) Game.SpawnSmallGear(option.SmallGearPrefab).TapSpawnGear(this, option);
        else if (Game.ActiveTapSmallGear is { } gear) gear.TapMoveGear(this);
        else SetActiveTapOption(Game.ActiveTapSnapPeg == this);
    }
}
