uniform sampler2D picture;
varying vec2 point;
varying vec4 tint;

void main()
{
    gl_FragColor = texture2D(picture, point) * tint;
}
