using Mobbi.Mazes;
using Mobbi;

namespace Toybox.Toys.Mazes;

/// <summary>Builds the four arrow buttons for steering a vehicle through a maze.</summary>
static class MazeArrowButtons
{
    public static TPanel Add<TGame, TPanel>(UiRect container, TGame game, Colour colour)
        where TGame : AbstractMazeController<TGame> where TPanel : MazeArrowPanel, new()
    {
        // Layout of the arrow buttons. They are close to the edge of the screen, so that they never cover the goal.
        const float ButtonSize = 170;
        const float DistanceFromCentre = 138;
        var pad = container.AddChild("Arrow buttons", new(472, 500), new(0, 90), new(1, 0));
        var panel = pad.Add<TPanel>();
        panel.buttonRight = AddArrow(MazeDirection.Right, 0);
        panel.buttonUp = AddArrow(MazeDirection.Up, 90);
        panel.buttonLeft = AddArrow(MazeDirection.Left, 180);
        panel.buttonDown = AddArrow(MazeDirection.Down, 270);
        return panel;

        Transform AddArrow(MazeDirection direction, float degrees)
        {
            var holder = pad.AddChild($"Drive {direction}", new(ButtonSize), Angle.Direction(degrees) * DistanceFromCentre);
            var button = holder.AddRoundButton($"{direction} button", UiTextures.Arrow, colour, ButtonSize);
            // The buttons are too close together for touch margins. Taps beside them go to the nearest one.
            var image = button.Require<UiImage>();
            image.TouchMargin = 0;
            image.IsLoosePiece = true;
            button.Object.Require("Sign").Transform.LocalEulerAngles = new(0, 0, degrees);
            var relay = button.Add<PointerRelay>();
            relay.Down = _ => game.HandleButtonPress(button.Object, direction);
            relay.Up = _ => game.HandleButtonRelease(button.Object);
            return holder.Transform;
        }
    }
}
