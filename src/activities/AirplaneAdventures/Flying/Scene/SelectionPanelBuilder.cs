using Toybox.Toys.Sounds;

namespace Mobbi.AirplaneAdventures;

/// <summary>Builder for the selection panel, on which the player chooses the colour of the plane and then the pilot.</summary>
sealed class SelectionPanelBuilder(Scene scene, FH_SceneController game)
{
    const int ButtonCount = 4;
    const float ButtonSpacing = 372;

    public void AddPanel(UiRect canvas)
    {
        var panel = scene.Add<FH_SelectionPanel>();
        game.selectionPanel = panel;
        var background = canvas.AddPanel("Choices", Palette.Milk, new(1560, 450), new(0, 290)).Rect;
        background.Object.IsActive = false;
        panel.game = game;
        panel.selectinPanelUI = background.Transform;
        Appearance[] pilots = [Characters.Pilot, Characters.Zuri, Characters.Grandmother, Characters.Leo, Characters.Singh, Characters.Mei];
        panel.pilots = Array.ConvertAll(pilots, appearance => scene.AddPilotPrefab(appearance, game));
        panel.airplaneButtons = AddButtons(background, "Colours", out var planeImages);
        panel.pilotButtons = AddButtons(background, "Pilots", out panel.pilotButtonImages);
        ShowPlanes(panel.airplaneButtons, planeImages);
    }

    // Shows a picture of the plane in a different colour on each button.
    void ShowPlanes(FH_SelectionPanelButtonGroup buttons, UiImage[] images)
    {
        var colours = game.airplane.selection.planeColours;
        for (int i = 0; i < images.Length; i++)
        {
            Toy plane = new() { Name = "Plane", Model = StuntPlane.Body, Colour = colours[i] };
            images[i].Texture = new Portrait(plane) { Yaw = 18, Pitch = 18, Margin = 0 }.CreateTexture();
            buttons.buttonTransforms[i].Require<UiImage>().Colour = colours[i].Mix(Palette.Milk, .55f);
        }
    }

    /// <summary>Adds a row of round buttons to the panel.</summary>
    /// <param name="images">Images on the buttons, from left to right.</param>
    FH_SelectionPanelButtonGroup AddButtons(UiRect background, string name, out UiImage[] images)
    {
        var row = background.AddChild(name).FillParent().Add<FH_SelectionPanelButtonGroup>();
        var buttons = Enumerable.Range(0, ButtonCount).Select(i => AddButton(row, name, i)).ToArray();
        row.panel = game.selectionPanel;
        row.buttonTransforms = Array.ConvertAll(buttons, static button => button.Transform);
        row.smoke = Array.ConvertAll(buttons, _ => scene.Add(SmokePuffs.Create(Palette.Milk), scale: .7f).Require<ParticleSystem>());
        images = Array.ConvertAll(buttons, static button => button.Object.Require("Sign").Require<UiImage>());
        return row;
    }

    static UiButton AddButton(FH_SelectionPanelButtonGroup row, string name, int index)
    {
        Vector2 position = new((index - (ButtonCount - 1) / 2f) * ButtonSpacing, 8);
        var button = row.Require<UiRect>().AddRoundButton($"{name} {index + 1}", UiTextures.Star, Palette.Sky, size: 340, position);
        button.Require<UiImage>().TouchMargin = 14;
        button.Object.Require("Sign").Require<UiRect>().Size = new(290);
        button.Clicked += () => row.HandleButtonClick(index);
        return button;
    }
}
