namespace Mobbi.CreativeBuilding;

/// <summary>
/// Building on which people and animals can sit, but only where there is also room for their heads, which are wider than a peg.
/// </summary>
public class CharacterBuilding : BrickBuilding
{
    const float HalfHeadWidth = .6f;
    const float ChinHeight = 1;

    /// <summary>Outline of a seated character's head, relative to its seat.</summary>
    static readonly Vector2[] headOutline =
    [
        new(-HalfHeadWidth, ChinHeight),
        new(HalfHeadWidth, ChinHeight),
        new(HalfHeadWidth, BuildingCharacters.Height),
        new(-HalfHeadWidth, BuildingCharacters.Height),
        new(-HalfHeadWidth, ChinHeight),
    ];

    /// <summary>
    /// Updates which pegs are available as seats. Those right beside another character or a higher brick are not, because the head would
    /// be inside it.
    /// </summary>
    public override void UpdateHumanPegsAvailability()
    {
        base.UpdateHumanPegsAvailability();
        foreach (var seat in SnapPegsForHuman)
            if (seat.IsAlive() && !HasRoomForHead(seat.Transform.Position.AsVector2())) seat.SetAvailable(false);
    }

    bool HasRoomForHead(Vector2 seat) => !OutlineCollidesAnchoredBricks(GetHeadOutline(seat));

    static Vector2[] GetHeadOutline(Vector2 seat) => [.. headOutline.Select(corner => corner + seat)];

    /// <summary>Adds a brick to the building. Characters whose heads would be inside the brick jump off.</summary>
    public override void AnchorBrick(KiroBrick brick)
    {
        base.AnchorBrick(brick);
        Animal[] characters = [.. AnchoredHumanBricks.OfType<Animal>(), .. AnchoredAnimalBricks];
        foreach (var character in characters)
        {
            var head = GetHeadOutline(character.Transform.Position.AsVector2());
            if (GeometryClasses.DoOutlinesCollide(head, brick.OutlineWorld)) BuildAssistant.MakeCharacterJumpOff(character);
        }
    }
}
