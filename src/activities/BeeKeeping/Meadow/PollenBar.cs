namespace Mobbi.BeeKeeping;

/// <summary>Builds the progress bar for the collected pollen.</summary>
static class PollenBar
{
    /// <summary>Adds the progress bar for the collected pollen, with enough icons for the largest goal.</summary>
    public static PollenController_BFLY AddTo(MeadowScene scene, SceneController_BFLY meadow)
    {
        var canvas = scene.AddCanvas("Pollen", new(1280, 720));
        var bar = canvas.Rect.AddPanel("Bar", Palette.Milk, new(300, 86), new(-30, -62), Vector2.One);
        // The bar grows to the left, because the bee is in the middle of the screen.
        bar.Rect.Pivot = new(1, .5f);
        bar.ReceivesTouches = false;
        var pollenToy = new InteractiveToy("Pollen", static sceneObject => sceneObject.WithModel(FlowerModels.Poppy, Palette.Carrot));
        var picture = new Portrait(pollenToy) { Width = 128, Yaw = 0, Pitch = 80 }.CreateTexture();
        var counter = meadow.Add<PollenController_BFLY>(pollen =>
        {
            pollen.goalPollenCount = [3, 5, 7];
            var progressBar = bar.Add<ProgressBar_BFLY>();
            pollen.progressBar = progressBar;
            for (int i = 0; i < 7; i++)
            {
                var image = bar.Rect.AddImage("Flower", picture, new(64));
                image.ReceivesTouches = false;
                progressBar.progressImages.Add(image);
            }
            progressBar.SetGoal(3);
            progressBar.ResetProgress();
        });
        bar.Object.IsActive = false;
        return counter;
    }
}
