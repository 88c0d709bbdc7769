// Quads of the user interface: a texture multiplied by a colour, clipped to a rectangle and, if SHAPED is defined, to shape masks.
in vec2 uv;
in vec2 clipPosition;
in vec4 colour;

uniform sampler2D image;
uniform vec4 clipArea;          // centre and half size
uniform vec2 clipEdge;          // corner radius, and pixels per unit
uniform vec4 clipFade;          // increase of the opacity per unit from the sides, and the opacity at the sides

out vec4 result;

// Signed distance from a rectangle with rounded corners. Negative inside.
float distanceFrom(vec2 point, vec2 halfSize, float radius)
{
    vec2 beyond = abs(point) - halfSize + radius;
    return length(max(beyond, 0.)) + min(max(beyond.x, beyond.y), 0.) - radius;
}

#ifdef SHAPED
in vec3 worldPosition;

uniform int maskCount;
uniform mat4 worldToMask[4];
uniform vec4 maskForm[4];       // half size, corner radius, and 1 if inverted
uniform vec4 maskWindow[4];     // centre and half size in the texture
uniform sampler2D mask0, mask1, mask2, mask3;

float maskOpacity(int i, sampler2D shape)
{
    vec2 point = (worldToMask[i] * vec4(worldPosition, 1)).xy;
    vec4 form = maskForm[i];
    float within = clamp(.5 - distanceFrom(point, form.xy, form.z) / max(length(dFdx(point)), 1e-6), 0., 1.);
    return abs(form.w - within * texture(shape, maskWindow[i].xy + maskWindow[i].zw * point / max(form.xy, 1e-6)).a);
}
#endif

void main()
{
    float outside = distanceFrom(clipPosition - clipArea.xy, clipArea.zw, clipEdge.x);
    vec2 fade = clamp((clipArea.zw - abs(clipPosition - clipArea.xy)) * clipFade.xy + clipFade.zw, 0., 1.);
    result = texture(image, uv) * colour * clamp(.5 - outside * clipEdge.y, 0., 1.) * fade.x * fade.y;
#ifdef SHAPED
    result *= maskOpacity(0, mask0);
    if (maskCount > 1) result *= maskOpacity(1, mask1);
    if (maskCount > 2) result *= maskOpacity(2, mask2);
    if (maskCount > 3) result *= maskOpacity(3, mask3);
#endif
    if (result.a < .004) discard;
}
