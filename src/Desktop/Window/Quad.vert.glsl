// Positions are screen pixels with y upward, as OpenGL has it. posFixup is set by MonoGame.
uniform vec4 pixel;
uniform vec4 posFixup;
attribute vec2 position;
attribute vec2 texturePoint;
attribute vec4 color;
varying vec2 point;
varying vec4 tint;

void main()
{
    point = texturePoint;
    tint = color;
    gl_Position = vec4(position * pixel.xy - 1.0, 0.0, 1.0);
    gl_Position.y *= posFixup.y;
}
