namespace Toybox;

/// <summary>View frustum of a camera, for culling and for calculating the on-screen size of objects.</summary>
readonly record struct ViewFrustum
{
    readonly Vector4 leftPlane;
    readonly Vector4 rightPlane;
    readonly Vector4 bottomPlane;
    readonly Vector4 topPlane;
    readonly Vector4 nearPlane;
    readonly Vector4 farPlane;

    // Coefficients with which the depth of a position is calculated.
    readonly Vector4 depthPlane;
    readonly float pixelScale;
    readonly bool isOrthographic;

    public ViewFrustum(Camera camera) : this(camera, (int)camera.PixelViewport.Height) { }

    /// <summary>Creates the view frustum of a camera for an image of the given height.</summary>
    /// <param name="height">Height of the image, in pixels.</param>
    public ViewFrustum(Camera camera, int height)
    {
        var matrix = camera.ViewProjection();
        Matrix = matrix;
        Camera = camera;
        isOrthographic = camera.OrthographicSize is not null;
        pixelScale = camera.ProjectionScale * height;
        Layers = camera.LayerMask;

        Vector4 x = Column(0);
        Vector4 y = Column(1);
        Vector4 z = Column(2);
        Vector4 w = Column(3);
        // While the scene slides, the part of the image that is off the screen is excluded.
        float slide = 2 * camera.SlideOffset / camera.Viewport.Width;
        float leftExtent = MathF.Min(1 + slide, 1);
        float rightExtent = MathF.Min(1 - slide, 1);
        leftPlane = w * leftExtent + x;
        rightPlane = w * rightExtent - x;
        bottomPlane = w + y;
        topPlane = w - y;
        nearPlane = w + z;
        farPlane = w - z;
        depthPlane = isOrthographic ? z : w;

        Vector4 Column(int i) => new(matrix[0, i], matrix[1, i], matrix[2, i], matrix[3, i]);
    }

    public Camera Camera { get; }

    /// <summary>View-projection matrix, from world space to clip space.</summary>
    public Matrix4x4 Matrix { get; }

    /// <summary>Layer mask of the objects that the camera renders.</summary>
    public uint Layers { get; }

    /// <summary>
    /// Whether a bounding box intersects the frustum. The test is conservative: it can be true for a box just outside, but is never false
    /// for a visible one.
    /// </summary>
    public bool Intersects(Bounds bounds) =>
        IsInside(leftPlane, bounds) && IsInside(rightPlane, bounds) && IsInside(bottomPlane, bounds) && IsInside(topPlane, bounds)
        && IsInside(nearPlane, bounds) && IsInside(farPlane, bounds);

    /// <summary>
    /// Returns the view depth of a position, which is its distance from the camera along the viewing direction. For an orthographic camera,
    /// returns the depth in clip space, from -1 to 1.
    /// </summary>
    public float DepthOf(Vector3 position) =>
        position.X * depthPlane.X + position.Y * depthPlane.Y + position.Z * depthPlane.Z + depthPlane.W;

    /// <summary>Returns the approximate on-screen width of a bounding box, in pixels.</summary>
    public float PixelWidthOf(Bounds bounds) => bounds.Radius * pixelScale / (isOrthographic ? 1 : MathF.Max(DepthOf(bounds.Centre), .1f));

    // Whether any part of a bounding box is on the inner side of a plane.
    static bool IsInside(Vector4 plane, Bounds bounds)
    {
        Vector3 normal = new(plane.X, plane.Y, plane.Z);
        Vector3 halfSize = (bounds.Max - bounds.Min) / 2;
        return Vector3.Dot(normal, bounds.Centre) + Vector3.Dot(Vector3.Abs(normal), halfSize) + plane.W > 0;
    }
}
