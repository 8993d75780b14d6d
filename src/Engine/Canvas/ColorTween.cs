namespace Engine.UI;

/// <summary>Animates the colour of the widget on the same object.</summary>
public sealed class ColorTween : Tween
{
    public Color From { get; set; } = Color.White;
    public Color To { get; set; } = Color.White;

    protected override void Apply(float share) => GetComponent<Graphic>()!.Color = Color.Lerp(From, To, share);
}
