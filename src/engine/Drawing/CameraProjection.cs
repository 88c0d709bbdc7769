namespace Toybox;

/// <summary>
/// Extension methods that convert points between world, viewport and screen space. Viewport and screen space have their origin in the lower
/// left corner.
/// </summary>
public static class CameraProjection
{
    /// <summary>Returns the view-projection matrix, which converts from world space to clip space.</summary>
    public static Matrix4x4 ViewProjection(this Camera camera, float? aspect = null)
    {
        var transform = camera.Transform;
        var cameraToWorld = Matrix4x4.CreateFromQuaternion(transform.Rotation) * Matrix4x4.CreateTranslation(transform.Position);
        Matrix4x4.Invert(cameraToWorld, out var worldToCamera);
        return worldToCamera * GetProjection(camera, aspect ?? camera.Aspect);
    }

    /// <summary>
    /// Converts a point from world space to viewport space. X and Y are fractions of the viewport size, Z is the distance from the camera.
    /// </summary>
    public static Vector3 ToViewport(this Camera camera, Vector3 point)
    {
        var clip = Vector4.Transform(new Vector4(point, 1), camera.ViewProjection());
        float distance = Vector3.Dot(point - camera.Transform.Position, camera.Transform.Forward);
        float w = clip.W == 0 ? 1e-6f : clip.W;
        return new(.5f + .5f * clip.X / w, .5f + .5f * clip.Y / w, distance);
    }

    /// <summary>Converts a point from world space to screen space. X and Y are in pixels, Z is the distance from the camera.</summary>
    public static Vector3 ToScreen(this Camera camera, Vector3 point)
    {
        var position = camera.ToViewport(point);
        var viewport = camera.PixelViewport;
        return new(viewport.X + position.X * viewport.Width, viewport.Y + position.Y * viewport.Height, position.Z);
    }

    /// <summary>Converts a point from viewport space to world space.</summary>
    /// <param name="position">X and Y as fractions of the viewport size, and Z as the distance from the camera.</param>
    public static Vector3 FromViewport(this Camera camera, Vector3 position)
    {
        float halfHeight = (camera.OrthographicSize is null ? position.Z : 1) / camera.ProjectionScale;
        float fromCentreX = 2 * position.X - 1;
        float fromCentreY = 2 * position.Y - 1;
        var local = new Vector3(fromCentreX * halfHeight * camera.Aspect, fromCentreY * halfHeight, position.Z);
        return camera.Transform.Position + Vector3.Transform(local, camera.Transform.Rotation);
    }

    /// <summary>Converts a point from screen space to world space.</summary>
    /// <param name="pixel">X and Y in pixels, and Z as the distance from the camera.</param>
    public static Vector3 FromScreen(this Camera camera, Vector3 pixel)
    {
        var viewport = camera.PixelViewport;
        return camera.FromViewport(new((pixel.X - viewport.X) / viewport.Width, (pixel.Y - viewport.Y) / viewport.Height, pixel.Z));
    }

    /// <summary>Returns the ray from the camera through a screen position, in pixels.</summary>
    public static Ray RayThrough(this Camera camera, Vector2 pixel)
    {
        var transform = camera.Transform;
        var point = camera.FromScreen(new(pixel, 1));
        if (camera.OrthographicSize is not null) return new(point - transform.Forward, transform.Forward);
        return new(transform.Position, Vector3.Normalize(point - transform.Position));
    }

    // Projection for OpenGL, with a depth range from -1 to 1. The camera looks along the positive z axis.
    static Matrix4x4 GetProjection(Camera camera, float aspect)
    {
        float scale = camera.ProjectionScale;
        float near = camera.NearPlane;
        float far = camera.FarPlane;
        float depthRange = far - near;
        return camera.OrthographicSize is null
            ? new(
                scale / aspect, 0, 0, 0,
                0, scale, 0, 0,
                0, 0, (far + near) / depthRange, 1,
                0, 0, -2 * far * near / depthRange, 0)
            : new(
                scale / aspect, 0, 0, 0,
                0, scale, 0, 0,
                0, 0, 2 / depthRange, 0,
                0, 0, -(far + near) / depthRange, 1);
    }
}
