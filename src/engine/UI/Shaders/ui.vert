// Quads of the user interface.
layout(location = 0) in vec3 position;
layout(location = 1) in vec2 textureCoordinate;
layout(location = 2) in vec4 tint;

uniform mat4 viewProjection;
uniform mat4 worldToClip;       // to the space of the clip rectangle

out vec2 uv;
out vec2 clipPosition;
out vec4 colour;                // premultiplied
#ifdef SHAPED
out vec3 worldPosition;
#endif

void main()
{
#ifdef SHAPED
    worldPosition = position;
#endif
    uv = textureCoordinate;
    clipPosition = (worldToClip * vec4(position, 1)).xy;
    colour = vec4(tint.rgb * tint.a, tint.a);
    gl_Position = viewProjection * vec4(position, 1);
}
