namespace Mobbi.FireRescue;

/// <summary>The rescuer's fire extinguisher, which sprays foam while turned on.</summary>
sealed class RT_Extinguisher : Component
{
    public ParticleSystem foam = null!;

    public void TurnOn() => foam.Play();

    public void TurnOff() => foam.Stop();
}
