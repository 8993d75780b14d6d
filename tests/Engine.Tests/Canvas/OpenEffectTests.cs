using Engine.UI;

namespace Engine.Tests.Canvas;

public class OpenEffectTests : CanvasFixture
{
    [Theory]
    [InlineData(false, 0, false)]
    [InlineData(true, 0, true)]
    [InlineData(true, 30, false)]
    public void WhatIsShownAgainBeforeItHasGoneMayStay(bool stays, int framesAway, bool isOpen)
    {
        World.Service<Renderer>().Painter = new(new NoGraphics());
        var effect = Add<OpenEffect>("lesson", 50, 30, 100, 60, setUp: it => it.Stays = stays);
        Step(30);
        effect.Object.IsActive = false;
        Step(framesAway);
        effect.Object.IsActive = true;
        Assert.Equal(isOpen, effect.IsOpen);
    }
}
