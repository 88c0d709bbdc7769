in vec2 spot;
in vec2 inClip;
in vec4 colour;

uniform sampler2D sheet;
uniform vec4 clip;          // middle and half size
uniform vec2 clipEdge;      // radius of its corners, and pixels for one unit

out vec4 result;

void main()
{
    vec2 beyond = abs(inClip - clip.xy) - clip.zw + clipEdge.x;
    float outside = length(max(beyond, 0.)) + min(max(beyond.x, beyond.y), 0.) - clipEdge.x;
    result = texture(sheet, spot) * colour * clamp(.5 - outside * clipEdge.y, 0., 1.);
    if (result.a < .004) discard;
}
