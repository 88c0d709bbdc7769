namespace Mobbi.PlayHouse.Tests;

/// <summary>Base class for tests in the playroom. Opens the scene, and provides access to the kids in it.</summary>
public abstract class PlayroomFixture
{
    private protected readonly PlaySession play = TestHouse.Open("Playroom");
    private protected readonly PlayroomController room = TestHouse.Find<PlayroomController>();

    // Kids at the beginning of each test: one sits on the couch, another one on the slide.
    private protected PlayroomKid KidOnCouch => room.KidsInScene[0];

    private protected PlayroomKid KidOnSlide => room.KidsInScene[2];
}
