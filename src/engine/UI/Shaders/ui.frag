in vec2 spot;
in vec2 inClip;
in vec4 colour;

uniform sampler2D sheet;
uniform vec4 clip;          // middle and half size
uniform vec2 clipEdge;      // radius of its corners, and pixels for one unit
uniform vec4 clipFade;      // how fast things come into sight from its sides, and what shows there at once

out vec4 result;

// How far a point lies outside of a rectangle with round corners.
float outsideOf(vec2 point, vec2 halfSize, float radius)
{
    vec2 beyond = abs(point) - halfSize + radius;
    return length(max(beyond, 0.)) + min(max(beyond.x, beyond.y), 0.) - radius;
}

#ifdef SHAPED
in vec3 inWorld;

uniform int shapes;
uniform mat4 toShape[4];
uniform vec4 shapeForm[4];      // half size, radius of the corners, 1 if inverted
uniform vec4 shapeWindow[4];    // middle and half size of the picture
uniform sampler2D shape0, shape1, shape2, shape3;

float through(int i, sampler2D picture)
{
    vec2 point = (toShape[i] * vec4(inWorld, 1)).xy;
    vec4 form = shapeForm[i];
    float within = clamp(.5 - outsideOf(point, form.xy, form.z) / max(length(dFdx(point)), 1e-6), 0., 1.);
    return abs(form.w - within * texture(picture, shapeWindow[i].xy + shapeWindow[i].zw * point / max(form.xy, 1e-6)).a);
}
#endif

void main()
{
    float outside = outsideOf(inClip - clip.xy, clip.zw, clipEdge.x);
    vec2 fade = clamp((clip.zw - abs(inClip - clip.xy)) * clipFade.xy + clipFade.zw, 0., 1.);
    result = texture(sheet, spot) * colour * clamp(.5 - outside * clipEdge.y, 0., 1.) * fade.x * fade.y;
#ifdef SHAPED
    result *= through(0, shape0);
    if (shapes > 1) result *= through(1, shape1);
    if (shapes > 2) result *= through(2, shape2);
    if (shapes > 3) result *= through(3, shape3);
#endif
    if (result.a < .004) discard;
}
