namespace Mobbi.AmusementPark;

/// <summary>A peg of the board. Tapped, it waits for a gear, or takes the one that has been tapped before.</summary>
sealed class GearPeg : Component, IPointerDown
{
    /// <summary>No other peg stands within this distance, but for those that it is meant to mesh with.</summary>
    public float gearSize = .55f;

    /// <summary>Around it, where the next gear would mesh with the one that stands here.</summary>
    public List<Transform> pegTransforms = [];

    /// <summary>Shown while a tap has selected it.</summary>
    public SceneObject selectedOptionImage = null!;

    public SmallGear? ActiveGear { get; private set; }

    static GearsPuzzleController Game => GearsPuzzleController.Instance;

    /// <summary>Once a gear is on it or on its way to it, it waits for no other.</summary>
    public void SetActiveGear(SmallGear? gear)
    {
        ActiveGear = gear;
        if (gear is not null && Game.ActiveTapSnapPeg == this) Game.SetActiveTapSnapPeg(null);
    }

    public void SetActiveTapOption(bool state)
    {
        selectedOptionImage.IsActive = state;
        if (state) Game.PlayAudio(GearsPuzzleController.AudioID.Brick_Click);
    }

    public bool IsInReach(Vector3 point) =>
        new Vector2(point.X - Transform.Position.X, point.Y - Transform.Position.Y).Length() <= gearSize;

    /// <summary>Where a peg would mesh with this one, and with no other.</summary>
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
