/// <summary>Saves what is seen when <see cref="saveScreenshot"/> is set.</summary>
public sealed class ScreenshotSaver : Component
{
    public string fileName = "";
    public bool saveScreenshot;

    protected override void OnFrame()
    {
        if (!saveScreenshot) return;
        Display.SavePicture(fileName + ".png");
        saveScreenshot = false;
        Log.Info($"Screenshot {fileName}.png has been saved.");
    }
}

/// <summary>Lays objects out in rows on the ground.</summary>
public sealed class EditorGrid : Component
{
    public List<SceneObject> objectsToSetupOnGrid = [];
    public float xOffset = 1, yOffset = 1;
    public int xSize = 4, ySize = 4;
    int objectsIterator;

    public void SetupOnGrid()
    {
        objectsIterator = 0;
        for (int row = 0; row < ySize; row++)
            for (int column = 0; column < xSize; column++)
                objectsToSetupOnGrid[objectsIterator++].Transform.Position = new(xOffset * column, 0, yOffset * row);
    }
}

// Marks on parts of lists that snap; they carry no behaviour.
public sealed class SnapController : Component;
public sealed class SnapElement : Component;
public sealed class SnapShortcutElement : Component;

/// <summary>Where a platform would be told about the game; no platform of this build asks.</summary>
public sealed class OSHookBridge;
