namespace Mobbi.FireRescue;

/// <summary>The play set of the fire brigade.</summary>
public static class FireRescueSet
{
    public static void Register()
    {
        PlaySet.Register("FireRescue", static () => new FireRescueScene());
    }
}
