namespace Mobbi.FeelingGood;

/// <summary>Extension methods that add the giant figure's theatre stage: the floor, the curtains and the painted backdrop.</summary>
static class TheatreStage
{
    const float BackdropZ = 4.5f;

    public static void AddStage(this Scene scene)
    {
        scene.Add(new FloorPanel(Pattern.Boards(new(0xE2B983))) { BackZ = BackdropZ });
        scene.Add("Step", new(FacesScene.FigureX, 0, 0)).AddRenderer(StageModels.Step);
    }

    public static void AddDrapes(this Scene scene)
    {
        foreach (int side in (int[])[-1, 1])
        {
            var drape = scene.Add("Drape", new(13.6f * side, 0, BackdropZ - 1));
            drape.AddChild("Look").AddRenderer(StageModels.Drape).Transform.LocalScale = new(-side, 1, 1);
            drape.AddTouchArea(new Vector3(4, 13, 1), new(-1.5f * side, 6.5f, 0));
            drape.AddTapResponse(sound: "cloth_movement", movement: "Pulse");
        }
        scene.Add("Valance", new(0, 13.6f, BackdropZ - 1.4f)).AddRenderer(StageModels.Valance);
    }

    public static BackgroundController AddBackdrop(this Scene scene)
    {
        var background = scene.Add<BackgroundController>(new(0, 7.4f, BackdropZ), name: "Backcloth");
        background.backgrounds = [.. Feeling.All.Select(static feeling => feeling.Backdrop.Draw())];
        background.backdropRenderer = background.Object.AddChild("Cloth").AddRenderer((Texture?)null, new(32, 16), order: -2);
        background.next = background.Object.AddChild("Next", new(0, 0, -.05f)).AddRenderer((Texture?)null, new(32, 16), order: -1);
        return background;
    }
}
