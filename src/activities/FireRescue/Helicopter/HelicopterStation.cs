namespace Mobbi.FireRescue;

/// <summary>Fire station where the pilots wave to the helicopter.</summary>
public class HelicopterStation : Component
{
    public List<MobbiTottle> tottles = [];

    public virtual void TottlesWave()
    {
        foreach (var figure in tottles) After(GameRandom.Range(0, .65f), () => figure.WaveAtCamera());
    }
}
