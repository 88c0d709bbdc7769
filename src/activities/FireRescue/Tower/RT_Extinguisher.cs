namespace Mobbi.FireRescue;

/// <summary>Sprays foam while it is on.</summary>
sealed class RT_Extinguisher : Component
{
    public ParticleSystem foam = null!;

    public void TurnOn() => foam.Play();

    public void TurnOff() => foam.Stop();
}
