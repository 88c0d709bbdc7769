in vec2 spot;
in vec2 inClip;
in vec4 colour;

uniform sampler2D sheet;
uniform vec4 clip;          // middle and half size
uniform vec2 clipEdge;      // radius of its corners, and pixels for one unit
uniform vec4 clipFade;      // how fast things come into sight from its sides, and what shows there at once

out vec4 result;

void main()
{
    vec2 beyond = abs(inClip - clip.xy) - clip.zw + clipEdge.x;
    float outside = length(max(beyond, 0.)) + min(max(beyond.x, beyond.y), 0.) - clipEdge.x;
    vec2 fade = clamp((clip.zw - abs(inClip - clip.xy)) * clipFade.xy + clipFade.zw, 0., 1.);
    result = texture(sheet, spot) * colour * clamp(.5 - outside * clipEdge.y, 0., 1.) * fade.x * fade.y;
    if (result.a < .004) discard;
}
