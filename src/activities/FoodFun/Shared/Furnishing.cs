namespace Mobbi.FoodFun;

/// <summary>Short ways to give an object a look, or a shape for fingers.</summary>
static class Furnishing
{
    /// <summary>Hangs a thing exactly on a spot, at its usual size whatever squashed the hands that it comes from.</summary>
    public static void PutOn(this Transform thing, Transform spot)
    {
        thing.Hang(spot, keepWorld: false);
        thing.SetLocal(default, Quaternion.Identity, Vector3.One);
    }
}
