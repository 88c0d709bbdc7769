namespace Mobbi.RecycleAndGo;

/// <summary>Extension method that adds the helpers between the bins, who pass bags on: a cat and two people.</summary>
static class SortingFigureSetup
{
    public static void AddSortingFigures(this SubScene scene, SO_SceneController controller)
    {
        controller.plimsa = scene.AddSortingFigure(Toy.AnimalFigure("cat"), new(4.9f, 0, SortingScene.BinZ), size: 1.1f);
        var bexter = Characters.Bexter with { ClothColour = Palette.Carrot, TrouserColour = new(0x5A6175) };
        controller.bexter = scene.AddSortingFigure(Toy.Person(bexter), new(SortingScene.BinSpacing / 2, 0, SortingScene.BinZ), size: 1);
        var varno = Characters.Builder with { HatColour = Palette.Milk };
        controller.varno = scene.AddSortingFigure(Toy.Person(varno), new(-SortingScene.BinSpacing / 2, 0, SortingScene.BinZ), size: 1);
        controller.figs = [controller.plimsa, controller.bexter, controller.varno];
    }

    static SO_Fig AddSortingFigure(this SubScene scene, Toy toy, Vector3 home, float size)
    {
        var body = scene.Add(toy, home, SubScene.FacingCamera, size);
        var hands = body.AddChild("Overhead hold point", new(0, toy.Bounds.Max.Y, 0));
        return body.AddFigure<SO_Fig>(figure =>
        {
            figure.bagHoldPoint = hands.Add<PropHoldPoint>(static point => point.holdPosition = HoldPosition.BothHands);
            figure.pointA = scene.AddAttachPoint<AttachPoint>("Entry point", home, isSeat: false);
            figure.pointB = scene.AddAttachPoint<AttachPoint>("Home", home, isSeat: false);
        });
    }
}
