namespace Toybox.Toys;

/// <summary>Extension method that sets up an object while it is inactive.</summary>
static class InactiveSetup
{
    /// <summary>
    /// Adds components that look for each other when they are created. The object is inactive until all of them are added, so they are
    /// created together.
    /// </summary>
    /// <param name="add">Adds the components, and returns one of them.</param>
    public static T AddWhileInactive<T>(this SceneObject sceneObject, Func<T> add)
    {
        bool isActive = sceneObject.IsActive;
        sceneObject.IsActive = false;
        var component = add();
        sceneObject.IsActive = isActive;
        return component;
    }
}
