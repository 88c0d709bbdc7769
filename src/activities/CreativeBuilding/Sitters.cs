namespace Mobbi.CreativeBuilding;

/// <summary>People and animals who can be put on bricks, and what a building needs for them.</summary>
static class Sitters
{
    /// <summary>The z at which people walk and at which loose bricks lie, before the building.⧉2</summary>
    public const float WalkZ = -1.85f;
    public const float LooseBrickZ = -3.4f;

    /// <summary>How high somebody is who sits on a brick.</summary>
    public const float Height = 1.9f;

    /// <summary>Half the width that he takes among bricks.</summary>
    const float HalfWidth = .38f;

    /// <summary>Degrees to which they turn their heads: what is built is behind them, and their faces are to be seen.</summary>
    const float MaxHeadTurn = 55;

    /// <summary>
    /// Gives a building its clicks, and a first person whom nobody sees: he says how deep loose bricks lie, and how much room people need.
    /// </summary>
    public static void Prepare(this BrickBuilding building)
    {
        building.aSource = building.Add<SoundSource>();
        building.clickAudioClip = Sound.Clip("brick_click");
        building.unclickAudioClip = Sound.Clip("brick_unclick");
        var marker = building.Object.Scene.Add("Depth of loose bricks", new(-40, 0, LooseBrickZ));
        building.humanBricks = [marker.Add<OutlineHumanBrick>(person => person.PolygonCollider2d = SilhouetteOf(marker))];
    }

    public static HumanBrick SettlePerson(this BrickBuilding building, SceneObject toy)
    {
        var person = toy.PassThrough().WithCharacter<HumanBrick>(person =>
        {
            person.PolygonCollider2d = SilhouetteOf(toy);
            person.zPos = WalkZ;
            person.lookRangeMaxAngle = MaxHeadTurn;
            person.hiClip = Sound.Clip("Hello_Generic");
            person.laughClip = Sound.Clip("Laugh_Generic");
            person.buttDropClip = Sound.Clip("toy_land_soft");
        });
        building.humanBricks = [.. building.humanBricks, person];
        return person;
    }

    public static Pet SettleAnimal(SceneObject toy) =>
        toy.PassThrough().WithCharacter<Pet>(animal =>
        {
            animal.polygonCollider2d = SilhouetteOf(toy);
            animal.lookRangeMaxAngle = MaxHeadTurn;
        });

    /// <param name="pegs">From the middle of the brick.</param>
    public static void AddSeats(this KiroBrick brick, BrickShape shape, IEnumerable<float> pegs) => brick.snapPegsForHuman =
    [
        .. pegs.Select(x => brick.Object.AddChild("Seat", new(x, shape.Height + .04f, -.2f), new(0, 180, 0))
            .Add<BaseSnapPeg>(static seat => seat.IsSitPegForHuman = true)),
    ];

    /// <summary>Whoever stands beside the picture walks back into it, each to a place of his own.</summary>
    /// <param name="end">The pixel at which the free part of the picture ends on the right.</param>
    public static void WalkBackIntoView(IReadOnlyList<Animal> sitters, Camera camera, float end)
    {
        float elbow = Screen.Height * .06f;
        for (int i = 0; i < sitters.Count; i++)
        {
            var sitter = sitters[i];
            if (sitter.Seat is not null || !sitter.CanWalk() || sitter.Motions.IsUnderWay) continue;
            var position = sitter.Transform.Position;
            var seen = camera.ToScreen(sitter.Transform.Position);
            float within = Math.Clamp(seen.X, elbow, end - elbow);
            // Whoever is nearly there may stay.
            if (MathF.Abs(within - seen.X) <= elbow / 2) continue;
            within += 3 * i * MathF.CopySign(elbow, within - seen.X);
            sitter.Motions.GoTo(position with { X = camera.FromScreen(seen with { X = within }).X },
                () => sitter.Motions.TurnTo(camera.Transform.Position));
        }
    }

    static Silhouette SilhouetteOf(SceneObject somebody) => somebody.Add<Silhouette>(static side =>
        side.Corners = [new(-HalfWidth, .06f), new(HalfWidth, .06f), new(HalfWidth, Height), new(-HalfWidth, Height)]);
}
