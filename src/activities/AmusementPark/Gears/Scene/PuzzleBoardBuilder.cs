namespace Mobbi.AmusementPark;

/// <summary>Builds the board of the gear puzzle and the peg prefabs.</summary>
sealed class PuzzleBoardBuilder(SubScene scene, GearsPuzzleController game)
{
    // Minimum gap between two gears that do not mesh, in units. It must be larger than the difference between the two radii, so that the
    // large gear's peg counts as near to the small pegs next to it.
    const float Gap = .32f;

    // Positions of the distractor pegs, in grid steps from the centre of the board.
    static readonly (float X, float Y)[] distractorPegPositions =
        [(-6, 3), (-6, 0), (-6, -3), (-3, 3), (-3, -3), (0, 3), (0, -3), (3, 3), (3, -3), (6, 3), (6, 0), (6, -3)];

    public void Build()
    {
        var board = scene.Add("Board", new(GearSizes.BoardLeft, GearSizes.BoardHeight, 0)).Transform;
        GearPanels.AddPanelSounds(scene.Add(GearToys.Board, parent: board), GearToys.BoardSize);
        game.gearBoardGroup = board;
        game.pegsParent = scene.Add("Pegs", parent: board).Transform;
        game.gearsParent = scene.Add("Gears", new(0, 0, GearSizes.GearZ), parent: board).Transform;
        game.distractorPegs = [.. distractorPegPositions.Select(AddDistractorPeg)];
        AddPegs();
        var arrows = scene.Add("Direction arrows", new(0, 0, -.04f), parent: game.pegsParent).AddRenderer(GearToys.Arrows, new(2.7f));
        game.turnIndicator = arrows.Transform;
    }

    Transform AddDistractorPeg((float X, float Y) steps)
    {
        var gridStep = GearsPuzzleController.MinMovement;
        var position = GearsPuzzleController.ToBoardPosition(steps.X * gridStep.X, steps.Y * gridStep.Y);
        return scene.Add("Spot", position, parent: game.pegsParent).Transform;
    }

    void AddPegs()
    {
        game.smallPegPrefab = AddPeg("Peg", GearSizes.SmallRadius);
        scene.Add(GearToys.Peg, scale: 1.2f, parent: game.smallPegPrefab.Transform);
        game.smallPegPrefab.Object.AddTouchArea(.55f);
        game.largePegPrefab = AddPeg("Big peg", GearSizes.LargeRadius);
        scene.Add(GearToys.Hub, new(0, 0, -.3f), yaw: SubScene.FacingCamera, scale: 1.2f, parent: game.largePegPrefab.Transform);
    }

    GearPeg AddPeg(string name, float radius)
    {
        var prefab = scene.MakeTemplate(name);
        float meshingDistance = radius + GearSizes.SmallRadius;
        return prefab.Add<GearPeg>(peg =>
        {
            peg.gearSize = meshingDistance + Gap;
            peg.pegTransforms = [.. Angle.Directions(12).Select(AddMeshingPosition)];
            peg.selectedOptionImage = GearPanels.AddRim(prefab, Palette.Honey, radius: .6f);
        });

        Transform AddMeshingPosition(Vector2 direction) => prefab.AddChild("Spot", new(direction * meshingDistance, 0)).Transform;
    }
}
