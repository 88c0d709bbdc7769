layout(location = 0) in vec3 at;
layout(location = 1) in vec2 place;
layout(location = 2) in vec4 tint;

uniform mat4 view;
uniform mat4 toClip;

out vec2 spot;
out vec2 inClip;
out vec4 colour;
#ifdef SHAPED
out vec3 inWorld;
#endif

void main()
{
#ifdef SHAPED
    inWorld = at;
#endif
    spot = place;
    inClip = (toClip * vec4(at, 1)).xy;
    colour = vec4(tint.rgb * tint.a, tint.a);
    gl_Position = view * vec4(at, 1);
}
