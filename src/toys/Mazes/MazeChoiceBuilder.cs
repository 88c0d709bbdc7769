namespace Toybox.Toys.Mazes;

/// <summary>Builds the screen on which the player selects a vehicle for the maze.</summary>
static class MazeChoiceBuilder
{
    /// <summary>Number of vehicles from which the player can choose.</summary>
    const int VehicleCount = 3;

    static readonly ParticleEffect dust = new("Dust", system =>
    {
        ParticleEffect.Stars.Configure(system);
        system.Model = ParticleArt.Puff;
        system.StartColourChoices = [Palette.Milk];
        system.Shape = EmissionShape.Cone(angle: 80, radius: .9f);
        system.Size = (.5f, 1);
        system.Speed = (2, 4);
        system.Gravity = 0;
        system.Drag = 3;
        system.Lifetime = (.5f, .8f);
    });

    public static T Build<T>(UiRect canvas, MazeStyle style) where T : MazeChoiceScreen, new()
    {
        var rect = canvas.AddChild("Choice").FillParent();
        var screen = rect.Add<T>();
        const float ButtonSize = 1800f / VehicleCount;
        screen.selectionPanelImage = rect.AddImage("Panel", style.Panel, new(1880, 760));
        screen.selectionPanelImage.ReceivesTouches = false;
        screen.buttons = new UiRect[VehicleCount];
        screen.dustParticles = new ParticleSystem[VehicleCount];
        for (int i = 0; i < VehicleCount; i++)
        {
            float x = (i - (VehicleCount - 1) / 2f) * ButtonSize;
            var button = rect.AddImage($"Vehicle {i + 1}", style.Vehicles[i].Right, new(ButtonSize), new(x, 0)).Rect;
            screen.buttons[i] = button;
            var click = button.Add<UiButton>();
            click.FadesWhenDisabled = false;
            click.Clicked += () => screen.HandleButtonClick(button);
            screen.dustParticles[i] = rect.AddToy(dust, MazeScene.Cell, new(x, -ButtonSize / 3, -MazeScene.Cell)).Require<ParticleSystem>();
        }
        return screen;
    }
}
