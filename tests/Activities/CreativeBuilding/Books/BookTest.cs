namespace Mobbi.CreativeBuilding.Tests;

/// <summary>Base class for tests that play a puzzle book with simulated touches.</summary>
public abstract class BookTest
{
    // Distance between the centres of adjacent pages, in units.
    protected const float PageWidth = 15;

    protected PlaySession play;

    protected BookTest()
    {
        CreativeBuildingSet.Register();
        play = PlaySession.Open(CreativeBuildingSet.SceneName);
    }

    protected static FreeBuildController Game => FreeBuildController.Instance!;

    protected static ReferencePanel Panel => ReferencePanel.Instance!;

    protected static FreeBuildLevelTransition PageTransition => Scenes.FindFirst<FreeBuildLevelTransition>()!;

    protected static BuildBlueprint LevelBlueprint => Game.CurrentBlueprint;

    protected static BuildBlueprint CurrentBlueprint =>
        LevelBlueprint is MultipleBuildBlueprints { IsBuildComplete: false } multiple ? multiple.Next : LevelBlueprint;

    protected static CollectableObject Stars => Game.starCollector!;

    protected int EarnedStars => Stars.collectables.CollectedObjects.Count(static star => star.Object.IsActive);

    /// <summary>Waits for the reference picture, closes it, and waits until the bricks of the model lie on the ground.</summary>
    protected void TakeModelApart()
    {
        play.Wait(2);
        Assert.True(Panel.IsEnlarged);
        play.Tap(Screen.Size / 2).WaitUntil(() => CurrentBlueprint.FullyExploded).Wait(3);
    }

    protected static (PositionMarker Spot, FreeBuildKiroBrick Brick) FindNextBrick()
    {
        var spot = CurrentBlueprint.BrickPositions[CurrentBlueprint.GetTapPosition()];
        return (spot, spot.AcceptableBrick!.SimilarBlocks.Find(static brick => !brick.IsLocked)!);
    }

    /// <summary>Drops a brick at a position without simulating a drag.</summary>
    protected static void PlaceBrick(FreeBuildKiroBrick brick, Vector3 position)
    {
        brick.Rigidbody!.IsDynamic = false;
        brick.Transform.Position = position;
        brick.BrickInvitationLocked(brick);
        CurrentBlueprint.AcceptablePlacement(brick);
    }

    protected void OpenModel(string pack, int page)
    {
        play = PlaySession.Open(pack);
        TakeModelApart();
        for (int i = 0; i < page; i++)
        {
            EarnStar();
            TurnPage();
            TakeModelApart();
        }
    }

    protected void CompleteModel()
    {
        TakeModelApart();
        EarnStar();
    }

    /// <summary>Builds the model, and waits until its star has been awarded.</summary>
    protected void EarnStar()
    {
        BuildModel();
        play.Wait(5);
    }

    protected void BuildModel()
    {
        while (!CurrentBlueprint.IsBuildComplete) TapNextBrick();
    }

    protected void TapNextBrick()
    {
        var (_, brick) = FindNextBrick();
        brick.Click();
        play.WaitUntil(() => brick.IsLocked, timeout: 3).Wait(.2f);
    }

    protected void DragNextBrick()
    {
        var (spot, brick) = FindNextBrick();
        string name = brick.Object.Name;
        // Gives the brick a unique name for the touch, because several bricks can have the same name.
        brick.Object.Name = "The next brick";
        var finger = play.Touch("The next brick");
        var grip = finger.Position - Camera.Main!.ToScreen(brick.Transform.Position).AsVector2();
        // Simulates the imprecise drags of small children, which miss the target by about half a peg. In pixels.
        Vector2 aimError = new(18, 14);
        var target = Camera.Main!.ToScreen(spot.Transform.Position).AsVector2() + grip + aimError;
        finger.MoveTo(target).Wait(.3f).Lift().Wait(.3f);
        brick.Object.Name = name;
    }

    protected void TurnPage() => play.Tap("Next arrow");

    protected void TurnPageBack() => play.Tap("Previous arrow");

    /// <summary>Taps the arrow to the previous page, even if the arrow is hidden.</summary>
    protected static void TapLeftArrow()
    {
        Panel.LeftArrowPointerDown();
        Panel.LeftArrowPointerUp();
    }

    protected static void TapRightArrow()
    {
        Panel.RightArrowPointerDown();
        Panel.RightArrowPointerUp();
    }
}
