using Quillmark.Device;

namespace Mobbi;

/// <summary>Small things that every play set needs: calls that come later, numbers, the edges of the screen, colours.</summary>
public static partial class Utils
{
    static KeyCurve? jumpCurve;

    /// <summary>One arch from 0 up to 1 and back, which all jumps share.</summary>
    public static KeyCurve JumpCurve => jumpCurve ??= SineCurve(10, 1, 1);

    /// <summary>Clean-up can be left out while an editor shuts down. The app has no editor, so it is never true.</summary>
    public static bool EditorIsClosing => false;

    public static bool HasInternetAvailable => Connectivity.IsReachable;

    /// <summary>Whole seconds since the beginning of 1970, the same everywhere.</summary>
    public static long TimeStamp => DateTimeOffset.UtcNow.ToUnixTimeSeconds();

    /// <summary>The same moment everywhere: year, month, day, hour, minute, second and thousandths, 17 digits.</summary>
    public static string TimeStampString => DateTime.UtcNow.ToString("yyyyMMddHHmmssfff");

    public static bool HasParameter(string parameter, Animator animator) => animator.HasParameter(parameter);

    /// <param name="parameter">Its number: see <see cref="Animator.Hash"/>.</param>
    public static bool HasParameter(int parameter, Animator animator) => animator.HasParameter(parameter);

    /// <summary>Writes a letter in the system's mail program.</summary>
    public static void SendEmail(string emailAddress, string subject) =>
        ExternalLinks.OpenEmail($"mailto:{emailAddress}?subject={URLEscape(subject)}");

    /// <summary>A space becomes %20, never a plus.</summary>
    public static string URLEscape(string value) => Uri.EscapeDataString(value);

    /// <summary>They hang on nothing at once, and are gone at the end of the frame.</summary>
    public static void DestroyAllChildren(Transform parent)
    {
        while (parent.Children.Count > 0)
        {
            var child = parent.Children[0];
            child.Parent = null;
            child.Object.Destroy();
        }
    }

    /// <summary>The same for some of them, such as the rows of a list that is built anew each time it opens.</summary>
    public static void DestroyAll(List<SceneObject> things)
    {
        foreach (var sceneObject in things)
        {
            sceneObject.Transform.Parent = null;
            sceneObject.Destroy();
        }
        things.Clear();
    }
}
