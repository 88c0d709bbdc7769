using static Mobbi.FamilyCamping.CampingFunBall;
using AudioId = Mobbi.FamilyCamping.CampingFunController.AudioId;

namespace Mobbi.FamilyCamping;

/// <summary>Ball game of the kids at the camp. They are sad when the ball is lost, until it rolls back into view.</summary>
public sealed class BallGame
{
    readonly CampingFunController camp;
    bool didBallLandInWater;

    public BallGame(CampingFunController camp)
    {
        this.camp = camp;
        Ball.OnHidden += HandleLostBall;
        Ball.OnTap += HandleBallTap;
        Ball.OnBigThrow += HandleBigThrow;
        Ball.OnRevealed += HandleReturnedBall;
        Ball.OnLandInWater += HandleBallInWater;
    }

    CampingFunBall Ball => camp.beachBall;

    IEnumerable<CampingFunChild> Players => camp.children.Where(static child => child.CanInteractWithBall);

    // Whether the ball has been unpacked and no child holds it.
    bool IsBallOnPitch => IsUnpacked(Ball);

    /// <summary>Returns the kid nearest to a position who can play with the ball, or null if none can.</summary>
    public CampingFunChild? GetNearestChild(Vector3 position) =>
        Players.MinBy(child => Vector3.Distance(child.Transform.Position, position));

    /// <summary>Resets the kids and the ball before the player enters the camp.</summary>
    public void Prepare()
    {
        if (Ball.GetHolder() is not null) Ball.Release();
        // Hide the ball only if it is on the pitch. On the van, it stays visible.
        Ball.Object.IsActive = !IsBallOnPitch;
        foreach (var child in camp.children.Where(IsUnpacked)) child.Init();
    }

    /// <summary>
    /// Resumes the ball game when the player enters the camp: a kid gets the ball and throws it up. Has no effect on a ball that is still
    /// on the van.
    /// </summary>
    public void Resume()
    {
        Ball.Object.IsActive = true;
        if (!IsBallOnPitch) return;
        if (Players.RandomElement() is { } child) GiveBallTo(child);
        else if (!Ball.IsLost) Ball.Init();
    }

    void GiveBallTo(CampingFunChild child)
    {
        Ball.Init();
        child.AssignItem(Ball);
        camp.AfterIfActive(1, () => child.ThrowBallTo(Ball, default, throwStraightUp: true));
    }

    /// <summary>Makes a tapped person play with the ball if possible, or react in another way.</summary>
    public void HandlePersonTap(CampingFunHuman person)
    {
        camp.ResetTimeout();
        if (person.CanInteractWithBall && person.IsHoldingBall) Pass(person);
        else if (person.CanInteractWithBall && Ball.IsLoose) person.ChaseBall(Ball, CampingFunChild.DefaultKickChance);
        else person.PerformRandomTapEvent();
    }

    /// <summary>Makes the kids react to the lost ball, and brings it back after a delay.</summary>
    public void HandleLostBall()
    {
        const float ReturnDelay = 4;
        camp.ResetTimeout();
        // If the ball fell into the river, the children have already reacted.
        if (!didBallLandInWater) DisappointTheKids();
        didBallLandInWater = false;
        camp.AfterIfActive(ReturnDelay, () =>
        {
            if (Ball.IsLost) Ball.ReappearAt(GetReturnPosition(), force: new(10, 0, 0));
        });
    }

    bool IsUnpacked(Component load) => load.Transform.Parent == camp.personAndPropParent;

    // Throws the ball to another child, or up if nobody else plays.
    void Pass(CampingFunHuman thrower)
    {
        if (Players.Where(child => child != thrower).RandomElement() is not { } catcher)
        {
            thrower.ThrowBallTo(Ball, default, throwStraightUp: true);
            return;
        }
        catcher.TurnTo(thrower.Transform);
        WatchBall(catcher);
        thrower.TurnTo(catcher.Transform, () => thrower.ThrowBallTo(Ball, catcher.ThrowTargetPosition, throwStraightUp: false));
    }

    void WatchBall(CampingFunChild child) => child.SetTemporaryObjectOfInterest(Ball.Transform, timeOut: 2, overrideCurrent: true);

    void HandleBallTap()
    {
        camp.ResetTimeout();
        if (Ball.GetHolder() is { } holder)
        {
            if (holder.State == CampingFunChild.ChildState.None) HandlePersonTap(holder);
        }
        else if (!Ball.IsLost) BounceBall();
    }

    void BounceBall()
    {
        Ball.PlayBounceSound(overrideVolume: false);
        var position = Ball.Transform.Position;
        var child = GetNearestChild(position);
        var target = ChooseBounceTarget(position, child);
        if (child is not null) WatchBall(child);
        Ball.ThrowTo(target, thrower: null, chanceOfMisthrow: 0);
    }

    // Returns the position of the nearest child, or a point halfway if the child is too far away. If no child can play, the ball hops to
    // the left or right.
    static Vector3 ChooseBounceTarget(Vector3 position, CampingFunChild? child)
    {
        const float HopDistance = 1.5f;
        const float MaxPassDistance = 2.5f;
        float hop = GameRandom.Happens(.5f) ? HopDistance : -HopDistance;
        if (child is null) return position.Add(x: hop);
        bool isNear = Vector3.Distance(child.Transform.Position, position) < MaxPassDistance;
        return isNear ? child.ThrowTargetPosition : (position + child.ThrowTargetPosition) / 2;
    }

    void HandleBigThrow(CampingFunChild? thrower)
    {
        camp.PlayVanSound(AudioId.Effort);
        camp.PlayVanSound(AudioId.Woo);
        camp.children.Find(child => child != thrower)?.SetExpression(1.5f, HumanExpression.Surprised);
    }

    void HandleBallInWater()
    {
        camp.ResetTimeout();
        didBallLandInWater = true;
        DisappointTheKids();
    }

    // Makes children react sadly to a lost ball: either all children who play or only the nearest one.
    void DisappointTheKids()
    {
        var onlyChild = GameRandom.Happens(.5f) ? GetNearestChild(Ball.Transform.Position) : null;
        foreach (var child in Players.Where(child => onlyChild is null || child == onlyChild))
        {
            child.TurnTo(Ball.Transform);
            child.Disappoint(triggerTimeout: 1);
        }
    }

    // Returns a position outside the left edge of the view, from which the lost ball rolls back.
    Vector3 GetReturnPosition()
    {
        const float Height = .2f;
        const float DistanceFromView = 1.25f;
        Vector3 pitch = new(0, Height, camp.ballGameDepth);
        return pitch with { X = Camera.GetCameraOf(camp).GetEdges(pitch).Left - DistanceFromView };
    }

    void HandleReturnedBall()
    {
        camp.ResetTimeout();
        if (GetNearestChild(Ball.Transform.Position) is not { } child) return;
        child.TurnTo(Ball.Transform);
        child.Celebrate(triggerTimeout: 1);
        camp.AfterIfActive(2, () => child.ChaseBall(Ball, chanceToKick: 0));
    }
}
