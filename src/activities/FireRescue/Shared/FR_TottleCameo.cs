namespace Mobbi.FireRescue;

/// <summary>A guest of the fire brigade.</summary>
class FR_TottleCameo : GreetingCameoTottle
{
    /// <summary>Starts from a fright, if it has a reason to.</summary>
    public virtual void FreakOut() { }
}
