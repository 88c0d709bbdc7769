namespace Mobbi.FireRescue;

/// <summary>Figure that makes a cameo appearance in a sub-scene of the fire brigade.</summary>
class FR_TottleCameo : GreetingCameoTottle
{
    /// <summary>Startles the figure. Called when an alarm starts.</summary>
    public virtual void FreakOut() { }
}
