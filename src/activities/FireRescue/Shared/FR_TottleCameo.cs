namespace Mobbi.FireRescue;

/// <summary>Figure that visits a sub-scene of the fire brigade for some time.</summary>
class FR_TottleCameo : GreetingCameoTottle
{
    /// <summary>Startles the figure. Called when an alarm starts.</summary>
    public virtual void FreakOut() { }
}
