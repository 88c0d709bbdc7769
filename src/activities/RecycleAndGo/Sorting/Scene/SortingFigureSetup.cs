namespace Mobbi.RecycleAndGo;

/// <summary>Extension method that adds the helpers between the bins, who pass bags on: a cat and two people.</summary>
static class SortingFigureSetup
{
    /// <summary>Z coordinate of the aisle between the bins and the legs of the conveyor belts, in units.</summary>
    const float AisleZ = 1.1f;

    public static void AddSortingFigures(this SubScene scene, SO_SceneController controller)
    {
        controller.plimsa = scene.AddSortingFigure(Toy.AnimalFigure("cat"), x: 4.9f, size: 1.1f, entryZ: SortingScene.BinZ);
        var bexter = Characters.Bexter with { ClothColour = Palette.Carrot, TrouserColour = new(0x5A6175) };
        controller.bexter = scene.AddSortingFigure(Toy.Person(bexter), x: SortingScene.BinSpacing / 2, size: 1, entryZ: AisleZ);
        var varno = Characters.Builder with { HatColour = Palette.Milk };
        controller.varno = scene.AddSortingFigure(Toy.Person(varno), x: -SortingScene.BinSpacing / 2, size: 1, entryZ: AisleZ);
        controller.figs = [controller.plimsa, controller.bexter, controller.varno];
    }

    /// <param name="entryZ">Z coordinate at which the figure walks in from off-screen, in units.</param>
    static SO_Fig AddSortingFigure(this SubScene scene, Toy toy, float x, float size, float entryZ)
    {
        Vector3 home = new(x, 0, SortingScene.BinZ);
        var body = scene.Add(toy, home, SubScene.FacingCamera, size);
        var hands = body.AddChild("Overhead hold point", new(0, toy.Bounds.Max.Y, 0));
        return body.AddFigure<SO_Fig>(figure =>
        {
            figure.bagHoldPoint = hands.Add<PropHoldPoint>(static point => point.holdPosition = HoldPosition.BothHands);
            figure.pointA = scene.AddAttachPoint<AttachPoint>("Entry point", home, isSeat: false);
            figure.corner = scene.AddMarker("Corner", home with { Z = entryZ });
            figure.pointB = scene.AddAttachPoint<AttachPoint>("Home", home, isSeat: false);
        });
    }
}
