namespace Game.Ui.Shell;

/// <summary>What a popup shows, and who hears of its buttons. A button without a text is not offered.</summary>
public class PopUpConfig(string? text = null, string? title = null, string? okText = null, Action<PopUpButtons>? listener = null)
{
    public string? mText => text;
    public string? mTitle => title;
    public string? mOkButtonText => okText;
    public string? mCancelButtonText { get; init; }
    /// <summary>The second way to accept: watching a video.</summary>
    public string? mOkExtraButtonText { get; init; }
    /// <summary>The way to the competitions.</summary>
    public string? mClassificationButtonText { get; init; }
    public bool mShowCloseButton { get; init; }
    public bool m_showLikeButton { get; init; }
    public bool m_showRateButton { get; init; }

    /// <summary>One of the <see cref="PopUpImages"/>.</summary>
    public string? mPrefabName { get; init; }
    /// <summary>A picture in the place of the image's own.</summary>
    public string? mSpriteName { get; init; }
    /// <summary>An image that the caller has made.</summary>
    public SceneObject? mItemGo { get; init; }

    /// <summary>A toast, which dismisses itself.</summary>
    public bool mFadeInFadeOut { get; init; }
    /// <summary>In the place of the dark veil behind the popup.</summary>
    public SKColor? m_customColor { get; init; }
    public bool m_transparentBackground { get; init; }
    public bool m_hasParticles { get; init; }
    public bool m_hasDecoration { get; init; }

    public Action<PopUpButtons>? mButtonsAction => listener;
    /// <summary>For popups with a text field. It gets what was typed when the button is OK.</summary>
    public Action<PopUpButtons, string>? mInputButtonsAction { get; init; }

    public override string ToString() =>
        $"leftButtonText:{mOkButtonText} - rightButtonText:{mCancelButtonText} - centerButtonText:{mOkExtraButtonText}"
        + $" - mShowCornerButton:{mShowCloseButton} - mAtlasName: - mPrefabName:{mPrefabName} - mSpriteName:{mSpriteName}"
        + $" - mLeftSpriteName: - mRightSpriteName: - mText: {mText} - mTitle:{mTitle} - mType:0";
}
