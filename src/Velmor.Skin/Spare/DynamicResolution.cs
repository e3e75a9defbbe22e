/*
 * Keeps the times of the last second's frames in a list, so its length is the frame rate. Each
 * frame it moves a width and a height scale one step: down below 20 frames, up above 30, and not
 * at all from 20 to 30, which keeps the picture from swinging. The smaller scale goes to the
 * display, and a label, if set, shows the figures.
 */
using System.Globalization;

namespace Velmor.Utilities;

/// <summary>Draws the board with fewer pixels while the device cannot keep up, and with all of them again when it can.</summary>
public sealed class DynamicResolution : Component
{
    const int TooFewFrames = 20, EnoughFrames = 30;

    public Label? screenText;
    public float maxResolutionWidthScale = 1, maxResolutionHeightScale = 1;
    public float minResolutionWidthScale = 0.5f, minResolutionHeightScale = 0.5f;
    public float scaleWidthIncrement = 0.1f, scaleHeightIncrement = 0.1f;

    float m_widthScale = 1, m_heightScale = 1;
    readonly List<double> timeStamps = [];

    protected override void OnFrame()
    {
        // The newest stamp minus itself is 0, so the loop ends before the list is empty.
        timeStamps.Add(Clock.UnscaledTime);
        while (timeStamps[^1] - timeStamps[0] > 1) timeStamps.RemoveAt(0);
        if (timeStamps.Count < TooFewFrames)
        {
            // With the defaults, about five slow frames in a row take 1 down to the floor of 0.5.
            m_widthScale = MathF.Max(minResolutionWidthScale, m_widthScale - scaleWidthIncrement);
            m_heightScale = MathF.Max(minResolutionHeightScale, m_heightScale - scaleHeightIncrement);
        }
        else if (timeStamps.Count > EnoughFrames)
        {
            m_widthScale = MathF.Min(maxResolutionWidthScale, m_widthScale + scaleWidthIncrement);
            m_heightScale = MathF.Min(maxResolutionHeightScale, m_heightScale + scaleHeightIncrement);
        }
        // The engine scales both sides alike.
        float factor = Display.RenderScale = MathF.Min(m_widthScale, m_heightScale);
        if (screenText == null) return;
        screenText.Text = string.Format(
            CultureInfo.InvariantCulture, "Scale: {0:F3}x{1:F3}\nResolution: {2}x{3}\nScaleFactor: {4:F3}x{5:F3}\nDeltaTime: {6:F3}",
            m_widthScale, m_heightScale, MathF.Ceiling(factor * Display.Width), MathF.Ceiling(factor * Display.Height), factor, factor, timeStamps.Count);
    }
}
