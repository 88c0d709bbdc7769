using CharacterId = Mobbi.AirplaneAdventures.WW_Character.CharacterId;

namespace Mobbi.AirplaneAdventures.Tests;

/// <summary>Base class for tests of the world trip. Opens the scene, and finds its characters.</summary>
public abstract class WorldTripFixture
{
    protected readonly PlaySession play;
    protected readonly WW_Controller game;

    protected WorldTripFixture()
    {
        AirplaneAdventuresSet.Register();
        play = PlaySession.Open("AirplaneAdventures/WorldTrip");
        game = play.Find<WW_Controller>(nameof(WW_Controller));
        play.Wait(2);
    }

    protected void TakeOff()
    {
        game.NextLocation();
        play.WaitUntil(() => game.airplane.State == WW_Airplane.STATE.flying);
    }

    protected void LandOnTheIsland() => LandIn(game.island);

    protected void LandIn(WW_Location land)
    {
        TakeOff();
        game.ixLocation = game.locations.IndexOf(land);
        game.LandAirplane();
        play.Wait(15);
    }

    protected WW_Character FindCharacter(CharacterId id) => game.characters.Single(character => character.id == id);

    protected static Vector2 PixelOf(Vector3 position) => Camera.Main!.ToScreen(position).AsVector2();

    // Returns the touch point of a character, which is its lower body, in pixels.
    protected static Vector2 GetTouchPoint(WW_Character character) => PixelOf(character.Transform.Position.Add(y: .4f));
}
