layout(location = 0) in vec3 position;
layout(location = 1) in vec2 spotInPicture;   // from the upper left
layout(location = 2) in vec4 colour;          // sRGB, straight alpha
layout(location = 3) in vec4 manner;          // colourfulness / 2, roundness

uniform mat4 view;

out vec2 spot;
out vec4 ink;
flat out vec2 kind;

void main()
{
    spot = spotInPicture;
    ink = colour;
    kind = manner.xy;
    gl_Position = view * vec4(position, 1);
}
