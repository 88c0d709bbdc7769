namespace Mobbi.AmusementPark;

/// <summary>Teddy bear that squeaks when tapped.</summary>
sealed class FU_Teddy : BaseProp
{
    protected override void HandleTap()
    {
        Sound.Restart("sfx_hd_squeaky_toy", Transform);
        Object.TriggerAnimation("Wobble");
    }
}
