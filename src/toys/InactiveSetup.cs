namespace Toybox.Toys;

/// <summary>Extension method that adds components to an object while it is inactive.</summary>
static class InactiveSetup
{
    /// <summary>
    /// Adds components that depend on each other. The object stays inactive until all of them are added, so that each finds the others when
    /// it is initialised.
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
