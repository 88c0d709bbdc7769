namespace Mobbi.SpaceExplorers;

/// <summary>Cargo bay of the shuttle, where the player and the astronaut return lost cargo items.</summary>
sealed class CargoBay(SJ_Controller game, LostCargo lostCargo, SJ_Astronaut astronaut)
{
    /// <summary>Moves a lost cargo item into the cargo bay, with reward effects. Does nothing if the item is not lost.</summary>
    public void Collect(Cargo cargo)
    {
        if (!lostCargo.Remove(cargo)) return;
        // The astronaut may have carried the item into the cargo bay.
        if (astronaut.Held == cargo) astronaut.ReleaseItem();
        cargo.Grabbed();
        Sound.RaiseEvent("StarAppear", game.shuttle.Transform);
        foreach (var reward in game.rewardParticles) reward.Play();
        game.RunCoroutine(SlideIn(cargo));
    }

    IEnumerator<Wait> SlideIn(Cargo cargo)
    {
        const float Seconds = .2f;
        var start = cargo.Transform.Position;
        var end = game.cargoTargetPoint;
        yield return game.Over(Seconds, progress => cargo.Transform.Position = Vector3.Lerp(start, end.Position, progress));
        cargo.Hide();
        game.HandleCollected();
    }
}
