namespace Mobbi.AnimalNurturing;

/// <summary>User interface of the pet's house: hearts, room buttons, and a button for choosing another pet.</summary>
sealed class HouseOverlay(SubScene scene, SceneController_PETSMenu house)
{
    /// <summary>Adds the user interface to the scene.</summary>
    public void Build()
    {
        var canvas = scene.Add<UiRoot>(name: "Screen");
        canvas.ReferenceSize = new(1280, 720);
        AddHearts(canvas);
        AddRoomButtons(canvas);
        AddResetButton(canvas);
        house.rooms.cover = canvas.Rect.AddChild("Cover").FillParent().Add<UiImage>();
        house.rooms.cover.Colour = new Colour(0xFFF4DC);
        house.rooms.cover.ReceivesTouches = false;
    }

    void AddHearts(UiRoot canvas)
    {
        const int HeartCount = 5;
        var hearts = canvas.Rect.AddChild("Hearts", size: new(400, 90), position: new(246, -30), anchor: new(0, 1));
        house.hearts = hearts.Add<AN_HeartPanelGroup>();
        house.hearts.panel = hearts.Add<UiGroup>();
        house.hearts.joyEffect = scene.AddBurst(ParticleEffect.Hearts, new(0, 2, 1.2f), house.pet.Transform, scale: 2.4f, seconds: 2.5f);
        house.hearts.joyEffect.Rate = 16;
        house.hearts.joyEffect.Shape = EmissionShape.Box(new(3, .6f, 0));
        var plate = hearts.AddPanel("Plate", Palette.Milk, new(424, 92));
        plate.Alpha = .6f;
        plate.ReceivesTouches = false;
        house.hearts.icons = [.. Enumerable.Range(0, HeartCount).Select(i => AddHeart(hearts, i))];
    }

    /// <summary>Adds a heart and the empty slot behind it to the panel that shows how happy the pet is.</summary>
    static UiImage AddHeart(UiRect panel, int index)
    {
        Vector2 position = new(80 * (index - 2), 0);
        var slot = panel.AddImage($"Heart slot {index + 1}", ScreenArt.EmptyHeartSlot, new(72), position);
        slot.ReceivesTouches = false;
        var heart = panel.AddImage($"Heart {index + 1}", ScreenArt.Heart, new(36), position);
        heart.ReceivesTouches = false;
        return heart;
    }

    void AddRoomButtons(UiRoot canvas)
    {
        var panel = canvas.Rect.AddChild("Rooms", size: new(130, 420), position: new(-18, -18), anchor: new(1, 1));
        house.roomButtons = panel.Add<AN_RoomSelectionPanelGroup>();
        house.roomButtons.panel = panel.Add<UiGroup>();
        house.roomButtons.buttons = [.. Enum.GetValues<RoomState>().Select(room => AddRoomButton(panel, room))];
        panel.Object.IsActive = false;
    }

    static UiButton AddRoomButton(UiRect panel, RoomState room)
    {
        const int ButtonDistance = 130;
        string name = $"{room} button";
        Vector2 position = new(0, -ButtonDistance * (int)room);
        var button = panel.AddRoundButton(name, ScreenArt.GetIcon(room), RoomColours.GetColour(room), size: 118, position, new(.5f, 1));
        button.Object.Require("Sign").Require<UiImage>().Rect.Size = new(84);
        return button;
    }

    void AddResetButton(UiRoot canvas)
    {
        house.resetButton = canvas.Rect.AddRoundButton("Another pet", ScreenArt.GetFace(PetType.Bear), Palette.Honey, size: 92,
            new(140, -30), new(0, 1));
        house.resetButton.Object.Require("Sign").Require<UiImage>().Rect.Size = new(74);
        house.resetButton.Object.IsActive = false;
    }
}
