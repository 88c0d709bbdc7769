namespace Mobbi.FireRescue;

/// <summary>Figure with a cameo appearance in a fire brigade sub-scene.</summary>
class FR_TottleCameo : GreetingCameoTottle
{
    /// <summary>Startles the figure when the alarm goes off.</summary>
    public virtual void FreakOut() { }
}
