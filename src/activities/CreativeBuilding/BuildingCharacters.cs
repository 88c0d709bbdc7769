namespace Mobbi.CreativeBuilding;

/// <summary>Constants and extension methods for characters that can sit on bricks.</summary>
static class BuildingCharacters
{
    /// <summary>Z coordinate at which characters walk in front of the building, in units.</summary>
    public const float WalkZ = -1.85f;

    /// <summary>Z coordinate at which loose bricks lie in front of the characters, in units.</summary>
    public const float LooseBrickZ = -3.4f;

    /// <summary>Height of a seated character, in units.</summary>
    public const float Height = 1.9f;

    /// <summary>Half the width of a seated character, in units.</summary>
    const float HalfWidth = .38f;

    /// <summary>
    /// Maximum head rotation of a character, in degrees. Keeps the face visible when the character looks at the building behind it.
    /// </summary>
    const float MaxHeadTurn = 55;

    /// <summary>Sets up a building so that characters can sit on its bricks, and adds the brick sounds.</summary>
    public static void PrepareForCharacters(this BrickBuilding building)
    {
        building.aSource = building.Add<SoundSource>();
        building.clickAudioClip = Sound.GetClip("brick_click");
        building.unclickAudioClip = Sound.GetClip("brick_unclick");
        LooseBrickDepthMarker.AddTo(building);
    }

    /// <summary>Turns a toy into a person who can sit on the bricks of a building.</summary>
    public static HumanBrick AddPerson(this BrickBuilding building, SceneObject toy)
    {
        var person = toy.MakeCollidersTriggers().AddCharacter<HumanBrick>(person =>
        {
            person.PolygonCollider2d = AddSilhouette(toy);
            person.zPos = WalkZ;
            person.lookRangeMaxAngle = MaxHeadTurn;
            person.hiClip = Sound.GetClip("Hello_Generic");
            person.laughClip = Sound.GetClip("Laugh_Generic");
        });
        building.humanBricks = [.. building.humanBricks, person];
        return person;
    }

    /// <summary>Turns a toy into an animal that can sit on bricks.</summary>
    public static Pet AddPet(SceneObject toy) =>
        toy.MakeCollidersTriggers().AddCharacter<Pet>(animal =>
        {
            animal.polygonCollider2d = AddSilhouette(toy);
            animal.lookRangeMaxAngle = MaxHeadTurn;
        });

    /// <summary>Adds seats for characters on top of a brick.</summary>
    /// <param name="pegs">X coordinates of the seats, relative to the centre of the brick.</param>
    public static void AddSeats(this KiroBrick brick, BrickShape shape, IEnumerable<float> pegs)
    {
        const float HeightAboveBrick = .04f, SeatZ = -.2f;
        brick.snapPegsForHuman = [.. pegs.Select(AddSeat)];

        BaseSnapPeg AddSeat(float x) => brick.Object.AddChild("Seat", new(x, shape.Height + HeightAboveBrick, SeatZ), new(0, 180, 0))
            .Add<BaseSnapPeg>(static seat => seat.IsSitPegForHuman = true);
    }

    /// <summary>Adds a <see cref="Silhouette"/> with the outline of a seated character.</summary>
    public static Silhouette AddSilhouette(SceneObject character) => character.Add<Silhouette>(static silhouette =>
        silhouette.Corners = [new(-HalfWidth, .06f), new(HalfWidth, .06f), new(HalfWidth, Height), new(-HalfWidth, Height)]);
}
