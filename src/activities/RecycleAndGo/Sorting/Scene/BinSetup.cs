namespace Mobbi.RecycleAndGo;

/// <summary>Extension method that adds a bin with an opening lid and a tappable flag.</summary>
static class BinSetup
{
    const float BinSize = 1.1f;

    /// <param name="side">-1 for the left bin, 0 for the middle one, 1 for the right one.</param>
    public static SO_Bin AddBin(this SubScene scene, string name, int side, Colour colour, SO_SceneController controller)
    {
        Vector3 position = new(side * SortingScene.BinSpacing, 0, SortingScene.BinZ);
        var sceneObject = scene.Add(SortingBinModel.Create(colour), position, scale: BinSize);
        sceneObject.Name = name;
        var body = sceneObject.Require("Body");
        var lid = sceneObject.Require("Lid");
        var flag = sceneObject.Require("Flag");
        flag.AddTouchArea(new Vector3(1.6f, 2.2f, .6f), new(.6f, 1.1f, 0));
        int index = side + 1;
        flag.Add<PointerRelay>().Down = _ => controller.HandleTapFlag(index);
        body.AddTouchArea(new Vector3(3.2f, SortingBinModel.RimHeight, 2.7f), new(0, SortingBinModel.RimHeight / 2, 0));
        return sceneObject.Add<SO_Bin>(bin =>
        {
            bin.body = body.Transform;
            bin.lid = lid.Transform;
            bin.flag = flag.Transform;
            bin.colour = colour;
            Vector3 opening = new(0, SortingBinModel.RimHeight - .5f, 0);
            bin.putInBinPoint = scene.AddAttachPoint<AttachPoint>("Opening", opening, yaw: 0, isSeat: false, parent: sceneObject.Transform);
            bin.abductionLines = scene.AddBurst(Brick.Suction, default, body.Transform, scale: 1.8f, seconds: 1);
        });
    }
}
