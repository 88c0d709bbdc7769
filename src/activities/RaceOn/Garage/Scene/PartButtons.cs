using static Mobbi.RacingCars.CarSelector;

namespace Mobbi.RacingCars;

/// <summary>Extension method that adds the panel for choosing the parts of the car.</summary>
static class PartButtons
{
    public static void AddSelectionPanel(this UiRoot canvas, SceneController_BYRC garage)
    {
        const float ButtonSize = 148;
        const float ButtonDistance = 176;
        var board = canvas.Rect.AddPanel("Parts", GarageRoom.Red, new(3 * ButtonDistance + 20, ButtonSize + 44), new(0, 16), new(.5f, 1));
        board.ReceivesTouches = false;
        garage.selectionPanel = board.Add<UITransitionController_BYRC>(panel =>
        {
            panel.container = board.Rect;
            panel.revealedPosition = new(0, 14);
        });
        garage.bodyOption = AddButton("Body", -1, new CarBodyPrefab(BodyType.Type_2), yaw: 318);
        garage.wheelsOption = AddButton("Wheels", 0, new Toy { Name = "Wheel", Model = WheelModels.Get(WheelType.Type_2).Wheel }, yaw: 62);
        garage.characterOption = AddButton("Driver", 1, HeadPrefabs.Drivers[CharacterType.Type_1], yaw: 12);

        UIOption_BYRC AddButton(string name, int column, IPrefab subject, float yaw)
        {
            var plate = board.Rect.AddPanel(name, GarageRoom.Cream, new(ButtonSize), new(column * ButtonDistance, -4));
            var portrait = new Portrait(subject) { Width = 320, Yaw = yaw, Pitch = 14, Margin = .06f };
            if (subject is HeadPrefab) portrait = portrait with { Customise = HeadPrefab.ShowFace };
            var picture = plate.Rect.AddImage("Picture", portrait.CreateTexture(), new(ButtonSize));
            picture.ReceivesTouches = false;
            return plate.Add<UIOption_BYRC>(option => option.group = plate.Rect);
        }
    }
}
