using static Mobbi.HomeSweetHome.FunBall;

namespace Mobbi.HomeSweetHome;

/// <summary>Game of catch between the two kids, with a beach ball and a teddy bear.</summary>
sealed class BallGame(SceneController_GBTB home)
{
    /// <summary>
    /// Responds to a tap on a toy. If a kid is holding the toy, the kid throws it, because a held toy covers most of the kid.
    /// </summary>
    public void HandleToyTap(FunBall toy)
    {
        PlaySqueak(toy);
        if (toy.State is BallState.InPlay) toy.Transform.Wobble();
        var holder = Array.Find(home.Kids, kid => kid.HeldBall == toy);
        if (holder is not null) HandleKidTap(holder);
    }

    /// <summary>Makes a tapped kid throw the held toy to the other kid. Has no effect if the kid is not holding a toy.</summary>
    public void HandleKidTap(Child_GBTB kid)
    {
        if (kid.HeldBall is not { } toy) return;
        var sibling = kid == home.kid1 ? home.kid2 : home.kid1;
        kid.StopFleeing();
        kid.StartTaskOnTap(task => kid.PassTo(task, sibling, toy));
    }

    public void HandleCollision(Collider other, FunBall toy)
    {
        if (other.GetInParents<Child_GBTB>() is { } kid) LetCatch(kid, toy);
        else if (!other.IsTrigger) HandleBounce(toy);
    }

    void LetCatch(Child_GBTB kid, FunBall toy)
    {
        if (home.IsPlaytime && kid.CanCatch && toy.State == BallState.Thrown) kid.CatchBall(toy);
    }

    void HandleBounce(FunBall toy)
    {
        if (toy.State is BallState.Held or BallState.Dragged) return;
        PlaySqueak(toy);
        if (home.IsNoticed(toy)) home.KidsAreFoundOut();
    }

    /// <summary>Plays the squeak of the teddy bear or the bounce of the beach ball, unless it is already playing.</summary>
    void PlaySqueak(FunBall toy) => Sound.PlayIfIdle(toy == home.bear ? SFX.hh_squeaky_toy : SFX.hh_ball_bounce, toy.Transform);
}
