namespace Mobbi.OnTheRoad.Tests;

/// <summary>Base class for tests at the camp, with helpers that let the campers out of the car and give them objects to hold.</summary>
public abstract class CampFixture
{
    protected readonly PlaySession play;

    protected CampFixture()
    {
        OnTheRoadSet.Register();
        play = PlaySession.Open(PlaySet.PrepareEntryScene("OnTheRoad/Camp")).Wait(10);
    }

    protected static StopForTheNightSceneController Camp => StopForTheNightSceneController.Instance;

    protected static StopForTheNightTottle Dulva => Camp.dulva;

    protected static StopForTheNightTottle Lorvo => Camp.lorvo;

    /// <summary>Lets the first camper, Dulva, out of the car.</summary>
    protected void LetDulvaOut() => play.Tap("Car").Wait(3);

    /// <summary>Lets both campers out of the car, and waits until the guitar is on the ground.</summary>
    protected void LetBothCampersOut()
    {
        LetDulvaOut();
        play.Tap("Car").Wait(8);
    }

    protected static void GiveTo(StopForTheNightTottle camper, StopForTheNightProp prop)
    {
        prop.Detach();
        prop.AttachToPoint(camper.GetHoldPoint(prop));
    }
}
