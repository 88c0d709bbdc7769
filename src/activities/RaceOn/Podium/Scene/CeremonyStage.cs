namespace Mobbi.RacingCars;

/// <summary>Extension methods that add the stage of the award ceremony and its podium.</summary>
static class CeremonyStage
{
    const float BackdropZ = 5.2f;
    const float PodiumZ = 0;

    public static void AddStage(this Scene scene)
    {
        scene.Add(new FloorPanel(Pattern.Boards(new(0x5B3F94))) { Width = 60, BackZ = RacingSubScene.ToToyUnits(BackdropZ) });
        scene.Add(new WallPanel(Pattern.Folds(new(0x4A2A8C), new(0x3A1F74))) { HasSkirting = false, Height = 22 }, new(0, 0, BackdropZ));
        scene.Add(StageLights.Truss, new(0, 5.15f, 1.7f)).DisableColliders();
        scene.Add(Toy.FairyLights(width: 12), new(-4.6f, 4.4f, BackdropZ - .4f)).DisableColliders();
        scene.Add(Toy.FairyLights(width: 12), new(4.6f, 4.4f, BackdropZ - .4f)).DisableColliders();
    }

    /// <summary>Adds the podium with a spotlight on each step. Returns the attach points for the cars, starting with first place.</summary>
    public static AttachPoint[] AddPodium(this Scene scene)
    {
        var podium = scene.Add("Podium", new(0, 0, PodiumZ));
        podium.Transform.Sizing = Sizing.Toy;
        podium.AddRenderer(WinnersPodium.Model);
        podium.WithBoxCollider(new(13.4f, .8f, 6.7f), new(0, .4f, 3.35f));
        return [.. WinnersPodium.Steps.Select(AddStep)];

        AttachPoint AddStep((float X, float Height) step, int index)
        {
            Vector3 position = new(FromToyUnits(step.X), FromToyUnits(step.Height), PodiumZ + 1.7f);
            var beam = scene.Add("Beam", position);
            beam.Transform.Sizing = Sizing.Toy;
            beam.AddRenderer(StageLights.SpotlightBeam, RenderRole.Backdrop).Opacity = .13f;
            return scene.Add($"Place {index + 1}", position).Add<AttachPoint>();
        }
    }

    static float FromToyUnits(float length) => length / 2;
}
