namespace Mobbi.AmusementPark;

/// <summary>A teddy that squeaks when it is pressed.</summary>
sealed class FU_Teddy : BaseProp
{
    protected override void HandleTap()
    {
        Sound.Restart("sfx_hd_squeaky_toy", Transform);
        Object.Animate("Wobble");
    }
}
