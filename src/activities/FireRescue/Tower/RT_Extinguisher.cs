namespace Mobbi.FireRescue;

/// <summary>Fire extinguisher of the rescuer, which sprays foam while it is turned on.</summary>
sealed class RT_Extinguisher : Component
{
    public ParticleSystem foam = null!;

    public void TurnOn() => foam.Play();

    public void TurnOff() => foam.Stop();
}
