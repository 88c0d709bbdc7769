namespace Mobbi.TrainSetGo.Tests;

/// <summary>Tests that the railway station is reset correctly if the train leaves in the middle of an action.</summary>
public sealed class RailStationDepartureTests : RailStationFixture
{
    // Test cases by name: actions that lead to the moment at which the train leaves.
    static readonly Dictionary<string, Action<RailStationDepartureTests>> moments = new()
    {
        ["A passenger comes"] = static test => test.play.Wait(1),
        ["The tower is set down"] = static test => test.play.WaitUntil(() => test.Tower.Pieces is [{ IsAttached: false }, ..]),
        ["The worker turns"] = static test => test.WaitForTower().Tap(Porter),
        ["A piece hops to the worker"] = static test =>
            test.WaitForTower().Tap(Porter).WaitUntil(() => test.Tower.Pieces.Count == 5),
        ["A rider holds a piece"] = static test =>
        {
            test.WaitForTower();
            test.SeatOnTrain(Porter);
            test.FetchPieceWithPorter();
        },
        ["A piece flies"] = static test => test.FetchPieceWithPorter().Tap(Porter).Wait(.1f),
        ["A piece vanishes"] = static test => test.FetchPieceWithPorter().Tap(Porter).Wait(.9f),
        ["A finger holds a piece"] = static test =>
            test.WaitForTower().Touch(test.Tower.Pieces[3].Name).MoveTo(Screen.Size * .6f),
        ["A finger holds the newspaper"] = static test => test.WaitForTower().Touch(Newspaper).MoveTo(Lady).Wait(.3f),
    };

    public static TheoryData<string> Moments => new(moments.Keys);

    [Theory]
    [MemberData(nameof(Moments))]
    public void The_station_is_tidy_again_when_the_train_has_left_at_any_moment(string moment)
    {
        var home = play.Find(Newspaper).Transform.Position;
        moments[moment](this);

        play.LeaveStation();
        Assert.Empty(Scenes.FindAll<WobblingTowerProp>());
        Assert.True(Vector3.Distance(home, play.Find(Newspaper).Transform.Position) < .01f);
        Assert.All([Porter, Traveller, Lady], name => Assert.True(FindFigure(name) is { IsTouchable: true, IsHoldingProp: false }, name));

        Pointers.Release(0);
        play.ReturnToStation();
        WaitForTower();
        Assert.Equal(6, Tower.FindAllPieces().Count);
        LoadPiece(Porter, fetch: TapTrain, load: TapTrain);
    }

    PlaySession FetchPieceWithPorter() =>
        WaitForTower().Tap(Porter).WaitUntil(() => FindFigure(Porter).IsHoldingLuggage).Wait(.4f);
}
