using Quillmark.Device;

namespace Mobbi;

/// <summary>General utility methods for timers, numbers, screen edges, colours and objects.</summary>
public static partial class Utils
{
    static KeyframeCurve? jumpCurve;

    /// <summary>Height curve of a jump: rises from 0 to 1 and falls back to 0, over normalised time (0 to 1).</summary>
    public static KeyframeCurve JumpCurve => jumpCurve ??= SineCurve(iterations: 10, frequency: 1, amplitude: 1);

    /// <summary>Whether the editor is closing. Always false, because the app has no editor.</summary>
    public static bool EditorIsClosing => false;

    public static bool HasInternetAvailable => Connectivity.IsConnected;

    /// <summary>Current Unix time in seconds.</summary>
    public static long TimeStamp => DateTimeOffset.UtcNow.ToUnixTimeSeconds();

    /// <summary>Current UTC time in the format yyyyMMddHHmmssfff.</summary>
    public static string TimeStampString => DateTime.UtcNow.ToString("yyyyMMddHHmmssfff");

    /// <summary>Whether an animator has a parameter with the given name.</summary>
    public static bool HasParameter(string parameter, Animator animator) => animator.HasParameter(parameter);

    /// <summary>Whether an animator has a parameter with the given hash.</summary>
    /// <param name="parameter">Hash of the parameter's name, from <see cref="Animator.Hash"/>.</param>
    public static bool HasParameter(int parameter, Animator animator) => animator.HasParameter(parameter);

    /// <summary>Opens the email app with a new message.</summary>
    public static void SendEmail(string emailAddress, string subject) =>
        ExternalLinks.OpenEmail($"mailto:{emailAddress}?subject={URLEscape(subject)}");

    /// <summary>Percent-encodes a string for use in a URL. Spaces become %20.</summary>
    public static string URLEscape(string value) => Uri.EscapeDataString(value);

    /// <summary>Destroys all children of a transform. They are detached immediately, and destroyed at the end of the frame.</summary>
    public static void DestroyAllChildren(Transform parent)
    {
        while (parent.Children is [var child, ..]) DetachAndDestroy(child.Object);
    }

    /// <summary>
    /// Destroys all objects in a list and clears it. The objects are detached immediately, and destroyed at the end of the frame.
    /// </summary>
    public static void DestroyAll(List<SceneObject> sceneObjects)
    {
        foreach (var sceneObject in sceneObjects) DetachAndDestroy(sceneObject);
        sceneObjects.Clear();
    }

    static void DetachAndDestroy(SceneObject sceneObject)
    {
        sceneObject.Transform.Parent = null;
        sceneObject.Destroy();
    }
}
