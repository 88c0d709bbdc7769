namespace Mobbi.HomeSweetHome;

/// <summary>Portrait buttons of the residents. Each button moves the camera to the resident's room.</summary>
sealed class PortraitButtons(SceneController_ROOM house, UiRoot canvas)
{
    /// <summary>Adds a portrait button for a room, to the right of the previous one.</summary>
    public void Add(CameraIntrestPoint_ROOM room, string name, IPrefab resident, bool isAnimal)
    {
        int index = house.canvasButtons.Count;
        Vector2 position = new((index - 2) * 116, -22);
        var frame = canvas.Rect.AddChild($"{name} button", new(88), position, new(.5f, 1));
        var background = frame.Add<UiImage>();
        background.Texture = UiTextures.Disc;
        background.TouchMargin = 10;
        frame.AddChild("Portrait", new(78)).Add<UiImage>(image =>
        {
            var portrait = new Portrait(resident) { CloseUpJoint = Joint.Head, Width = 160, Yaw = isAnimal ? 180 : null, Margin = .08f };
            image.Texture = portrait.CreateTexture();
            image.ReceivesTouches = false;
        });
        house.canvasButtons.Add(frame.Add<UITottleButton_ROOM>(button =>
        {
            button.intrestPoint = room;
            button.image = background;
            button.button = frame.Add<UiButton>();
        }));
    }
}
