namespace Toybox.Toys.Mazes;

/// <summary>Builds the vehicle selection screen of a maze game.</summary>
static class MazeChoiceBuilder
{
    /// <summary>Number of vehicles on the selection screen.</summary>
    const int VehicleCount = 3;

    const float RowWidth = 1800;
    const float ButtonSize = RowWidth / VehicleCount;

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
        screen.selectionPanelImage = rect.AddImage("Panel", style.Panel, new(1880, 760));
        screen.selectionPanelImage.ReceivesTouches = false;
        screen.buttons = new UiRect[VehicleCount];
        screen.dustParticles = new ParticleSystem[VehicleCount];
        for (int i = 0; i < VehicleCount; i++)
        {
            float x = (i - (VehicleCount - 1) / 2f) * ButtonSize;
            screen.buttons[i] = AddVehicleButton(screen, $"Vehicle {i + 1}", style.Vehicles[i].Right, x);
            screen.dustParticles[i] = AddDust(rect, x);
        }
        return screen;
    }

    static UiRect AddVehicleButton(MazeChoiceScreen screen, string name, Texture vehicle, float x)
    {
        var button = screen.Require<UiRect>().AddImage(name, vehicle, new(ButtonSize), new(x, 0)).Rect;
        var click = button.Add<UiButton>();
        click.FadesWhenDisabled = false;
        click.Clicked += () => screen.HandleButtonClick(button);
        return button;
    }

    /// <summary>Adds the dust that a vehicle kicks up when it lands on the selection screen.</summary>
    static ParticleSystem AddDust(UiRect rect, float x) =>
        rect.AddToy(dust, MazeScene.Cell, new(x, -ButtonSize / 3, -MazeScene.Cell)).Require<ParticleSystem>();
}
