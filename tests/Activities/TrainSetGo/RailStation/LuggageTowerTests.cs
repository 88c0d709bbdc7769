using Mobbi.Tottle.States;

namespace Mobbi.TrainSetGo.Tests;

/// <summary>Tests for the tower of luggage, which the player loads into the train or pulls apart.</summary>
public sealed class LuggageTowerTests : RailStationFixture
{
    [Fact]
    public void The_traveller_does_not_appear_on_the_platform_before_she_brings_the_tower() =>
        Assert.True(TrainRide.OnScreen(FindFigure(Traveller).Transform.Position).X < 0);

    [Fact]
    public void A_whole_tower_is_loaded_into_the_train_piece_by_piece_and_the_next_one_comes()
    {
        WaitForTower();
        AssertAllKindsAreStackedInOrder();
        int completions = 0;
        Tower.OnActivityComplete += () => completions++;

        // A child does not fetch luggage.
        play.Tap(Girl).Wait(2);
        Assert.Equal(6, Tower.Pieces.Count);

        // Covers several figures, and the different touch targets that make them fetch and throw luggage.
        LoadPiece(Porter, fetch: () => play.Tap(Porter), load: () => play.Tap(Porter));
        LoadPiece(Porter, fetch: TapTrain, load: TapTrain);
        LoadPiece(Lady, fetch: () => play.Tap(Lady), load: () => play.Tap(GetHeldPiece(Lady).Name));
        LoadPiece(Traveller, fetch: () => play.Tap(Traveller), load: () => play.Tap(Traveller));
        LoadPiece(Porter, fetch: () => play.Tap(Tower.Pieces[1].Name), load: TapTrain);
        Assert.Equal(0, completions);
        LoadPiece(Porter, fetch: () => play.Tap(Tower.Pieces[0].Name), load: TapTrain);

        Assert.Equal(1, completions);
        Assert.All([Porter, Lady, Girl], name => Assert.IsType<CelebratingState>(FindFigure(name).CurrentState));
        Assert.True(play.Wait(1).Find<ConfettiController_TSG>("Rail station").confettiCenter.Bounds.Centre.Y > 4);
        WaitForTower();
        Assert.Equal(6, Tower.Pieces.Count);
    }

    // Asserts that a tower contains all kinds of luggage in a fixed order, starting with a random kind.
    void AssertAllKindsAreStackedInOrder()
    {
        string[] kinds = [.. Tower.propPrefabs.Select(static piece => piece.Name)];
        int first = Array.IndexOf(kinds, Tower.Pieces[0].Name);
        Assert.Equal([.. kinds[first..], .. kinds[..first]], Tower.Pieces.Select(static piece => piece.Name));
    }

    [Fact]
    public void Pieces_above_one_that_is_pulled_out_fall()
    {
        WaitForTower();
        var pieces = Tower.Pieces.ToArray();
        var finger = PullOut(pieces[2]);
        Assert.Equal(pieces[..2], Tower.Pieces);
        Assert.True(pieces[2].Transform.Position.Y > 4);
        Assert.All(pieces[3..], piece =>
        {
            Assert.True(piece.Get<PhysicsBody>()!.IsDynamic);
            Assert.True(piece.Transform.Position.Y < 4.5f);
        });
        finger.Lift();
    }

    [Fact]
    public void Pieces_that_are_dropped_in_the_corners_of_the_screen_stay_within_reach()
    {
        WaitForTower();
        var pieces = Tower.Pieces.ToArray();
        PullOut(pieces[2]).Lift();

        Vector2[] corners = [new(0, 0), new(.999f, 0), new(.999f, .7f), new(0, .7f)];
        foreach (var (piece, corner) in pieces.Zip(corners))
        {
            play.Wait(2);
            DropAt(piece, corner);
        }
        play.Wait(4);

        LoadRemainingPieces();
        Assert.False(Tower.IsTowerDropped);
    }

    /// <summary>
    /// Drags a piece of luggage out of the tower, and waits until the pieces above have fallen. Returns the finger, which still holds the
    /// piece.
    /// </summary>
    TestFinger PullOut(WobblingTowerProp piece) => play.Touch(piece.Name).MoveTo(Screen.Size * new Vector2(.5f, .8f)).Wait(4);

    void LoadRemainingPieces()
    {
        while (Tower.FindAllPieces().Count > 0)
            LoadPiece(Porter, fetch: TapTopPiece, load: TapTrain);

        void TapTopPiece() => play.Tap(Tower.FindAllPieces().MaxBy(static piece => piece.Transform.Position.Y)!.Name);
    }

    // Drags a piece of luggage to a position on the screen, from (0, 0) to (1, 1), and releases it there.
    void DropAt(WobblingTowerProp piece, Vector2 position) => play.Touch(piece.Name).MoveTo(Screen.Size * position).Lift();

    [Fact]
    public void A_piece_that_rests_on_another_one_falls_when_that_one_is_fetched()
    {
        Tower.towerHeight = 2;
        WaitForTower();
        var lower = Tower.Pieces[0];
        var upper = Tower.Pieces[1];
        play.Touch(upper.Name).MoveTo(lower.Transform.Position.Add(y: 2.4f)).Lift();
        upper.Transform.SetPose(lower.Transform.Position.Add(y: 1.4f), lower.Transform.Rotation);
        play.Wait(4);
        Assert.True(upper.Transform.Position.Y > .8f);
        play.Tap(lower.Name).Wait(4);

        Assert.True(upper.Get<Collider>()!.Bounds.Min.Y < .2f);
    }

    [Fact]
    public void The_sound_of_the_drop_plays_when_the_tower_leaves_the_hands_of_the_passenger()
    {
        play.WaitUntil(() => Tower.passenger.IsHoldingLuggage).WaitUntil(() => !Tower.passenger.IsHoldingLuggage);
        Assert.True(Sound.IsPlaying(Audio_TrainSetGo.SFX.rem_brick_drop, Tower.Pieces[0].Transform));
    }

    [Fact]
    public void The_tower_hops_to_invite_an_idle_player_and_comes_to_rest()
    {
        WaitForTower();
        var top = Tower.Pieces[^1].Transform;
        Tower.HandleTimeouts();
        play.WaitUntil(() => top.LocalPosition.Y > .5f, timeout: 1).Wait(1);
        Assert.True(top.LocalPosition.Length() < .01f);
    }
}
