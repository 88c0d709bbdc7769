namespace Mobbi.AirplaneAdventures.Tests;

/// <summary>Base class for automated playthroughs of the four airplane scenes.</summary>
abstract class AirplanePlaythrough(string place) : Playthrough($"AirplaneAdventures/{place}")
{
    /// <summary>Drags a component onto a peg, and re-aims the finger every frame. Times out after two seconds.</summary>
    protected void DragOntoPeg(Component component, BaseSnapPeg peg)
    {
        const int maxFrames = 120;
        var finger = Press(component).MoveBy(0, .06f, seconds: .1f);
        for (int frame = 0; frame < maxFrames && component.IsAlive && peg.IsAlive && peg.AttachedItem != component; frame++)
        {
            var correction = .35f * (PixelOf(peg) - PixelOf(component));
            // Jerks the dragged component upward twice a second, to get it past obstacles.
            var jerk = new Vector2(0, frame % 30 == 29 ? .15f * Screen.Height : 0);
            finger.StepToward(finger.Pixel + correction + jerk);
        }
        Wait(.3f);
        finger.Lift();
        Wait(.1f);

        static Vector2 PixelOf(Component part) => Target.Beside(part, 0).Pixel ?? default;
    }
}
