namespace Mobbi.SchoolDays;

/// <summary>Tap handler for the counting game's objects, both in the cupboard and on the plinth.</summary>
sealed class CountingTapHandler(CountingGame game)
{
    /// <summary>Handles a tap on an object: it jumps from the cupboard to the plinth, or hops on the spot if it is already there.</summary>
    public void HandleTap(BaseProp prop)
    {
        SceneController_CLAS.Instance.ResetTimeout();
        var freeSpot = game.Spots.FindLast(static attachPoint => attachPoint.IsAvailable);
        // The sound also answers a tap while the door is still closed.
        if (freeSpot is not null) Sound.PlayIfIdle(SFX.default_jump, prop.Transform);
        bool isInCupboard = prop.AttachPoint == game.templateOriginalPoint;
        if (isInCupboard) JumpOutOfCupboard(prop, freeSpot);
        else if (prop != game.WaitingObject) Hop(prop);
    }

    void JumpOutOfCupboard(BaseProp prop, AttachPoint? spot)
    {
        if (!game.door.IsFullyOpen || spot is null) return;
        Sound.PlayIfIdle(SFX.default_brick_click_01, prop.Transform);
        game.RunCoroutine(new PropJump(game, prop).Run(spot));
    }

    static void Hop(BaseProp prop)
    {
        prop.IsTappable = false;
        prop.Transform.PunchPosition(new(0, .3f, 0), seconds: .5f, vibrato: 0).WhenEnded(() => prop.IsTappable = true);
    }
}
