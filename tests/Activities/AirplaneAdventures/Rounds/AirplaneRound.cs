namespace Mobbi.AirplaneAdventures.Tests;

/// <summary>What the players of all four places can do.</summary>
abstract class AirplaneRound(string place) : Round($"AirplaneAdventures/{place}")
{
    /// <summary>Carries a thing until its foot is on a peg, steering by eye as a child does. It gives up after two seconds.</summary>
    protected void Put(Component component, BaseSnapPeg peg)
    {
        var finger = Press(component).MoveBy(0, .06f, .1f);
        for (int frame = 0; frame < 120 && component.IsAlive && peg.IsAlive && peg.AttachedItem != component; frame++)
            finger.StepToward(finger.Pixel + .35f * (PixelOf(peg) - PixelOf(component))
                + new Vector2(0, frame % 30 == 29 ? .15f * Screen.Height : 0));
        Wait(.3f);
        finger.Lift();
        Wait(.1f);

        static Vector2 PixelOf(Component part) => Target.Beside(part, 0).Pixel ?? default;
    }
}
